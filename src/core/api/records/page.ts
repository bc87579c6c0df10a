/** One page of a list whose pages are numbered from 1. */
export type Page<Item> = {
  data: Item[];
  /** A backend may leave it out when the page is all there is. */
  meta?: {
    /** Of all pages. */
    total: number;
  };
};
