import { useEffect, useState } from 'react';

import { animateLayout } from '@/ui/theme/animateLayout';

const PAUSE = 190;

/** The terms to show: the last one stays for a moment after its removal, and fades away together with its heading. */
export function useFadingTerms(terms: string[]) {
  const [shown, setShown] = useState(terms);
  if (terms.length > 0 && terms !== shown) setShown(terms);
  const isFading = terms.length === 0 && shown.length > 0;

  useEffect(() => {
    if (!isFading) return undefined;
    const timer = setTimeout(() => {
      animateLayout(220);
      setShown([]);
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [isFading]);

  return shown;
}
