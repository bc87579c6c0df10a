/** A hyphen, an underscore and a blank are the same to who searches, and so are capitals and small letters. */
export const contains = (text: string | null | undefined, part: string) => plain(text ?? '').includes(plain(part));

/** Whether each word of a search occurs somewhere in these texts, in whatever order. */
export function haveWords(texts: (string | null | undefined)[], search: string) {
  const text = plain(texts.join(' '));
  return plain(search)
    .split(' ')
    .every((word) => text.includes(word));
}

export const plain = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replaceAll(/[\s_-]+/g, ' ');
