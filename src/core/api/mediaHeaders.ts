import { API_BASE_URL } from '@/core/config';

/** What proves the user's right to a picture or document. Only our own backend gets to see the token. */
export const mediaHeaders = (url: string, accessToken: string): Record<string, string> =>
  new URL(url).origin === new URL(API_BASE_URL).origin ? { Authorization: `Bearer ${accessToken}` } : {};
