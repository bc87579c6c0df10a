type RecordText = string | null | undefined;

/** Whether what is searched stands in any of these, of which a record may lack some. */
export function containsText(texts: RecordText[], search: string) {
  const sought = search.trim().toLowerCase();
  return texts.some((text) => (text ?? '').toLowerCase().includes(sought));
}

/** By the alphabet. What has no name comes first. */
export const compareNames = (one: RecordText, other: RecordText) => (one ?? '').localeCompare(other ?? '');
