/** Of the first two words; "K" for the app when there is no name. */
export function getInitials(name: string) {
  const words = name.trim().split(/\s+/).slice(0, 2);
  const letters = words.map((word) => Array.from(word)[0]);
  return letters.join('').toUpperCase() || 'K';
}
