import { replaceEqualDeep } from '@tanstack/react-query';

export const isSame = (one: unknown, other: unknown) => replaceEqualDeep(one, other) === one;

/**
 * For a form that is always sent whole: gives the details to send, which are the user's where the user has changed them,
 * and the newest ones elsewhere. What an earlier try has sent stays the user's, for it may have arrived.
 */
export function createMerge<Details extends object>() {
  const changed = new Set<string>();
  return (newest: Details, shown: Details, entered: Details): Details => {
    const known = new Map(Object.entries(shown));
    const own = Object.entries(entered).filter(([name, value]) => {
      if (!isSame(known.get(name), value)) changed.add(name);
      return changed.has(name);
    });
    return { ...newest, ...Object.fromEntries(own) };
  };
}
