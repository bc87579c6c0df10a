import { useEffect, useState } from 'react';

const pause = 280;

/** What is being typed, trimmed, once the typing pauses; an emptied field counts at once. */
export function useSettledText(text: string) {
  const typed = text.trim();
  const [settled, settle] = useState(typed);

  useEffect(() => {
    const timer = setTimeout(() => settle(typed), typed ? pause : 0);
    return () => clearTimeout(timer);
  }, [typed]);

  return typed && settled;
}
