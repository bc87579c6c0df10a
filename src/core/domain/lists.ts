/** Answers the very same list when there is nothing new to add. */
export function appendUniqueById<Item extends { id: string }>(loaded: Item[], further: Item[]) {
  const ids = new Set(loaded.map(({ id }) => id));
  const added = further.filter(({ id }) => !ids.has(id) && ids.add(id));
  return added.length > 0 ? [...loaded, ...added] : loaded;
}

/** The groups and their items keep the order in which they come. */
export function groupBy<Item, Key>(items: Item[], keyOf: (item: Item) => Key) {
  const groups = new Map<Key, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}

/** For comparing lists whose order says nothing. */
export const inAnyOrder = <Text extends string>(texts: readonly Text[]) => [...texts].sort();
