/*
 * Keeps a short list of search terms for each scope, as a JSON array in secure storage. The
 * exported functions run through one queue, so that no change works on a list that another is
 * about to replace, and a clearing also removes what an earlier save wrote.
 */
import { parseJson } from '@/core/parseJson';
import { createQueue } from '@/platform/queue';
import { deleteText, readText, writeText } from '@/platform/secureStore';

/** Each search screen has a list of its own. */
export type SearchScope = 'player' | 'partner_staff';

const LONGEST = 6;

/**
 * The player's list has the bare key, any other scope adds its name, as in
 * `kevrando_recent_searches.partner_staff`.
 */
const keyOf = (scope: SearchScope) => `kevrando_recent_searches${scope === 'player' ? '' : `.${scope}`}`;
const plain = (term: string) => term.trim().toLowerCase();

/** What is saved late in a login must not outlive it. */
const inTurn = createQueue();

/** The newest first. */
export const readRecentSearches = (scope?: SearchScope) => inTurn(() => read(scope));

/** Both answer the new list. */
export const saveRecentSearch = (term: string, scope?: SearchScope) =>
  inTurn(async () => {
    if (!plain(term)) return [];
    // The older spelling goes before the new one is put in front, so a repeated term takes no
    // second place of the six.
    const others = (await read(scope)).filter((other) => plain(other) !== plain(term));
    return write([term.trim(), ...others].slice(0, LONGEST), scope);
  });

export const removeRecentSearch = (term: string, scope?: SearchScope) =>
  inTurn(async () => {
    const stored = await read(scope);
    if (!plain(term)) return stored;
    return write(
      stored.filter((other) => plain(other) !== plain(term)),
      scope,
    );
  });

/** Of all screens. */
export const clearRecentSearches = () =>
  inTurn(async () => {
    await Promise.all((['player', 'partner_staff'] as const).map((scope) => deleteText(keyOf(scope))));
  });

/**
 * Not queued itself: the queued functions call it, and would wait for themselves if it were.
 */
async function read(scope: SearchScope = 'player') {
  const stored = parseJson(await readText(keyOf(scope)));
  return Array.isArray(stored) ? stored.filter((term): term is string => typeof term === 'string') : [];
}

async function write(terms: string[], scope: SearchScope = 'player') {
  await writeText(keyOf(scope), JSON.stringify(terms));
  return terms;
}
