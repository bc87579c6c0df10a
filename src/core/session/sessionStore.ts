import { type AppVariant } from '@/core/buildConfig';
import { parseJson } from '@/core/parseJson';

import { type AuthSession } from './authSession';
import { isSessionCompatibleWithApp } from './roles';

export type TextStore = {
  readText: (key: string) => Promise<string | undefined>;
  writeText: (key: string, text: string) => Promise<void>;
  deleteText: (key: string) => Promise<void>;
};

/** Where sessions lay before there were two editions. */
const LEGACY_KEY = 'kevrando.auth.session';

/** Keeps the session of one edition on this device. */
export function createSessionStore({ readText, writeText, deleteText }: TextStore, edition: AppVariant) {
  const key = `kevrando.${edition}.auth.session`;

  const writeAuthSession = (session: AuthSession) => writeText(key, JSON.stringify(session));

  const clearAuthSession = async () => {
    const deletions = [deleteText(key), deleteText(LEGACY_KEY)];
    // One that fails early must not let the other one delete what is stored next.
    await Promise.allSettled(deletions);
    await Promise.all(deletions);
  };

  /**
   * An expired session is one as well. What is found in the wrong place or state is put right by `repair`, which the
   * caller runs or leaves.
   */
  async function readAuthSession(repair: (change: () => Promise<void>) => Promise<void>) {
    const text = await readText(key);
    if (text) {
      const session = parseSession(text, edition);
      if (!session) await repair(clearAuthSession);
      else void repair(() => deleteText(LEGACY_KEY)).catch(() => undefined);
      return session;
    }

    const legacyText = await readText(LEGACY_KEY);
    if (!legacyText) return undefined;
    const session = parseSession(legacyText, edition);
    await repair(async () => {
      if (session) await writeAuthSession(session);
      await deleteText(LEGACY_KEY);
    });
    return session;
  }

  return { readAuthSession, writeAuthSession, clearAuthSession };
}

/** Nothing for a text that is no session, or one of the other edition. */
function parseSession(text: string, edition: AppVariant): AuthSession | undefined {
  const record = parseJson(text) as AuthSession | null | undefined;
  if (!record || ![record.accessToken, record.refreshToken, record.primaryRole].every(isFilled)) return undefined;
  const isTimed = Number.isFinite(record.expiresAt) && record.expiresAt > 0;
  return isTimed && isSessionCompatibleWithApp(record, edition) ? record : undefined;
}

const isFilled = (value: unknown) => typeof value === 'string' && value.trim() !== '';
