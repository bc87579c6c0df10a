/*
 * Keeps one push registration as JSON in secure storage, under a key of its own for each app
 * variant. Text that doesn't parse is deleted when read, and counts as none.
 */
import { type AppVariant } from '@/core/buildConfig';
import { APP_VARIANT } from '@/core/config';
import { deleteText, readText, writeText } from '@/platform/secureStore';

/** What this installation has registered with the backend for push notifications. */
type StoredPushToken = { token: string; platform: 'android'; appVariant: AppVariant };

const key = `kevrando.${APP_VARIANT}.push-token`;

export async function readStoredPushToken(): Promise<StoredPushToken | undefined> {
  // Outside the `try`: a read that fails rejects, and deletes nothing.
  const text = await readText(key);
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    await clearStoredPushToken();
    return undefined;
  }
}

export const writeStoredPushToken = (token: StoredPushToken) => writeText(key, JSON.stringify(token));

export const clearStoredPushToken = () => deleteText(key);
