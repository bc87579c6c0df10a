/** Of the first two words; "K" for the app when there is no name, unless something else stands in. */
export function getInitials(name: string, nameless = 'K') {
  const words = name.trim().split(/\s+/).slice(0, 2);
  const letters = words.map((word) => Array.from(word)[0]);
  return letters.join('').toUpperCase() || nameless;
}
