import { type Page } from './records/page';

/** More would only wait for each other on a phone. */
const AT_ONCE = 5;

/**
 * All items of a list, in order. The total that a page names tells how many of the next are worth loading side by side;
 * `isLast` alone says where the list ends.
 */
export async function loadAllPages<Item>(
  loadPage: (page: number) => Promise<Page<Item>>,
  pageSize: number,
  isLast: (page: Page<Item>, loaded: number) => boolean,
) {
  const items: Item[] = [];
  let total = 0;
  for (let next = 1; ;) {
    const count = Math.min(AT_ONCE, Math.max(1, Math.ceil((total - items.length) / pageSize)));
    const pages = await Promise.all(Array.from({ length: count }, (_, index) => loadPage(next + index)));
    for (const page of pages) {
      items.push(...page.data);
      if (isLast(page, items.length)) return items;
      total = page.meta?.total ?? 0;
    }
    next += count;
  }
}
