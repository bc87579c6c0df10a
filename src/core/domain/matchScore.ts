/** Ten for each word of the query that the text holds, and more the better the name itself fits. */
export function getMatchScore(text: string, name: string | null, query: string) {
  const words = query.split(/\s+/).filter((word) => word && text.toLowerCase().includes(word));
  if (words.length === 0) return 0;
  const plainName = (name ?? '').toLowerCase();
  const fit = plainName === query ? 50 : plainName.startsWith(query) ? 30 : plainName.includes(query) ? 20 : 0;
  return words.length * 10 + fit;
}
