import { API_BASE_URL } from '@/core/config';

const ourOrigin = new URL(API_BASE_URL).origin;

/** What proves the user's right to a picture or document. Only our own backend gets to see the token. */
export const mediaHeaders = (url: string, accessToken: string): Record<string, string> =>
  URL.canParse(url) && new URL(url).origin === ourOrigin ? { Authorization: `Bearer ${accessToken}` } : {};
