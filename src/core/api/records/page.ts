/** One page of a list. Where it brings no cursor, pages are numbered from 1. */
export type Page<Item> = {
  data: Item[];
  /** A backend may leave it out when the page is all there is. */
  meta?: {
    /** Of all pages. */
    total?: number;
  };
  /** Where a backend says so itself, the total doesn't tell whether there is more. */
  has_more?: boolean;
  /** Asks for the page after this one. */
  next_cursor?: string | null;
};
