import { API_BASE_URL } from '@/core/config';

/** In a browser, addresses may begin with the page's own. */
const page = globalThis.location?.href;
const originOf = (url: string) => (URL.canParse(url, page) ? new URL(url, page).origin : undefined);
const ourOrigin = originOf(API_BASE_URL);

/**
 * What proves the user's right to a picture or document. Only our own backend gets to see the token. A backslash ends the
 * host here, but not where a phone loads pictures.
 */
export const mediaHeaders = (url: string, accessToken: string) =>
  originOf(url) === ourOrigin && !url.includes('\\') ? { Authorization: `Bearer ${accessToken}` } : undefined;
