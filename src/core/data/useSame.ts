import { replaceEqualDeep } from '@tanstack/react-query';
import { useState } from 'react';

/** The very value of before, as long as nothing in it has changed. */
export function useSame<Value>(value: Value) {
  const [known, remember] = useState(value);
  const same = replaceEqualDeep(known, value);
  if (same !== known) remember(same);
  return same;
}
