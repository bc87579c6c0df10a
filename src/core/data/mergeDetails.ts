import { replaceEqualDeep } from '@tanstack/react-query';

export const isSame = (one: unknown, other: unknown) => replaceEqualDeep(one, other) === one;

/** Whether a record has these details by now. What was sent as null may be missing there. */
export function hasDetails(record: object, details: object) {
  const stored = new Map(Object.entries(record));
  return Object.entries(details).every(([name, value]) => isSame(stored.get(name) ?? null, value ?? null));
}

/** What to save of what is entered, where the backend has the newest details by now, and the form showed older ones. */
export type Merge<Details> = (newest: Details, shown: Details, entered: Details) => Details;

/**
 * For a form that is always sent whole: gives the details to send, which are the user's where the user has changed them,
 * and the newest ones elsewhere. What an earlier try has sent stays the user's, for it may have arrived.
 */
export function createMerge<Details extends object>(): Merge<Details> {
  const own = new Set<string>();
  return (newest, shown, entered) => {
    const known = new Map(Object.entries(shown));
    for (const [name, value] of Object.entries(entered)) if (!isSame(known.get(name), value)) own.add(name);
    return { ...newest, ...Object.fromEntries(Object.entries(entered).filter(([name]) => own.has(name))) };
  };
}

/**
 * The same for a list of texts: what each of them has added or taken away counts, wherever it stands. Who has changed
 * nothing changes no order either.
 */
export function createListMerge<Text extends string>() {
  const merge = createMerge<Record<string, boolean>>();
  return (newest: Text[], shown: Text[], entered: Text[]) => {
    const known = [...new Set(isSame(shown, entered) ? [...newest, ...entered] : [...entered, ...newest])];
    const presenceIn = (texts: Text[]) => Object.fromEntries(known.map((text) => [text, texts.includes(text)]));
    const merged = merge(presenceIn(newest), presenceIn(shown), presenceIn(entered));
    return known.filter((text) => merged[text]);
  };
}
