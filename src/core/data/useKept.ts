import { useState } from 'react';

/** The value, or the last one that there was for the same subject. */
export function useKept<Value>(value: Value | undefined, subject: string) {
  const [kept, keep] = useState({ value, subject });
  if (value !== undefined && (value !== kept.value || subject !== kept.subject)) keep({ value, subject });
  if (value !== undefined) return value;
  return kept.subject === subject ? kept.value : undefined;
}
