/** A hyphen, an underscore and a blank are the same to who searches, and so are capitals and small letters. */
export const contains = (text: string | null | undefined, part: string) => plain(text ?? '').includes(plain(part));

const plain = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replaceAll(/[\s_-]+/g, ' ');
