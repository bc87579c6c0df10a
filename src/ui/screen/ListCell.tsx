/** Around each row of a list. A phone has its own. */
export const ListCell = undefined;
