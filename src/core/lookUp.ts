/** What a table holds for a text from elsewhere. By itself, an object would answer "constructor" with a function. */
export const lookUp = <Value>(table: Partial<Record<string, Value>>, name: string) =>
  Object.hasOwn(table, name) ? table[name] : undefined;
