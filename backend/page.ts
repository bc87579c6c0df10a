import { z } from 'zod';

/** An answer that says how many items there are in all. */
export class Paged<Data> {
  readonly meta: { total: number };

  constructor(
    readonly data: Data,
    total: number,
  ) {
    this.meta = { total };
  }
}

/** What the query of every page-numbered list takes. */
export const pageFields = {
  page: z.coerce.number().int().min(1).default(1),
  page_size: z.coerce.number().int().min(1).max(100).default(20),
};

export type PageAsked = { page: number; page_size: number };

export const pageOf = <Item>(items: Item[], { page, page_size }: PageAsked) =>
  new Paged(items.slice((page - 1) * page_size, page * page_size), items.length);
