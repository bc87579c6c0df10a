/** One page of a list whose pages are numbered from 1. */
export type Page<Item> = {
  data: Item[];
  meta: {
    /** Of all pages. */
    total: number;
  };
};
