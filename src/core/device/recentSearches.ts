import { parseJson } from '@/core/parseJson';
import { readText, writeText } from '@/platform/secureStore';

/** Each search screen has a list of its own. */
export type SearchScope = 'player' | 'partner_staff';

const LONGEST = 6;

const keyOf = (scope: SearchScope) => `kevrando_recent_searches${scope === 'player' ? '' : `.${scope}`}`;
const plain = (term: string) => term.trim().toLowerCase();

/** The newest first. */
export async function readRecentSearches(scope: SearchScope = 'player') {
  const stored = parseJson(await readText(keyOf(scope)));
  return Array.isArray(stored) ? stored.filter((term): term is string => typeof term === 'string') : [];
}

/** Both answer the new list. */
export async function saveRecentSearch(term: string, scope?: SearchScope) {
  if (!plain(term)) return [];
  const others = (await readRecentSearches(scope)).filter((other) => plain(other) !== plain(term));
  return write([term.trim(), ...others].slice(0, LONGEST), scope);
}

export async function removeRecentSearch(term: string, scope?: SearchScope) {
  const stored = await readRecentSearches(scope);
  if (!plain(term)) return stored;
  return write(
    stored.filter((other) => plain(other) !== plain(term)),
    scope,
  );
}

async function write(terms: string[], scope: SearchScope = 'player') {
  await writeText(keyOf(scope), JSON.stringify(terms));
  return terms;
}
