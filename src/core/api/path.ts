/**
 * The path of a request, each id in it one segment (or one value of the query) whatever the id holds: ids come from
 * links too. No path leads to '', '.' or '..', for they would name another address; such a request fails.
 *
 *     path`/academies/${academyId}/plans`
 */
export function path(texts: TemplateStringsArray, ...ids: string[]) {
  return ids.some((id) => /^\.{0,2}$/.test(id)) ? '' : String.raw({ raw: texts }, ...ids.map(encodeURIComponent));
}

type QueryValues = Record<string, string | number | boolean | null | undefined>;

/**
 * The query of a path, "?" included, without the values that are absent, blank or false; nothing when none is left.
 * It begins with "&" when the path has values in its query already.
 */
export function query(values: QueryValues, opening: '?' | '&' = '?') {
  const given = Object.entries(values).filter(([, value]) => value || value === 0);
  const text = new URLSearchParams(given.map(([name, value]) => [name, String(value)])).toString();
  return text && opening + text;
}

export type PageOptions = { q?: string; page?: number; page_size?: number };

/** The query of a page-numbered list, with what only that list asks for behind it. */
export const paginationQuery = ({ q, page = 1, page_size = 20, ...more }: PageOptions & QueryValues = {}) =>
  query({ q, page, page_size, ...more });
