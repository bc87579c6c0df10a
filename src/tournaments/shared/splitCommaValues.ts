/** "Left wing, goal" are two answers. */
export const splitCommaValues = (text: string) =>
  text
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);
