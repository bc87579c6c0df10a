import { useState } from 'react';

/** The first picture that hasn't failed to load. A change of the candidates gives each of them another try. */
export function useFirstThatLoads(uris: (string | undefined)[]) {
  const candidates = [...new Set(uris.filter(Boolean))];
  const list = candidates.join('|');
  const [failed, setFailed] = useState({ list, count: 0 });
  if (failed.list !== list) setFailed({ list, count: 0 });
  return { picture: candidates[failed.count], skip: () => setFailed({ list, count: failed.count + 1 }) };
}
