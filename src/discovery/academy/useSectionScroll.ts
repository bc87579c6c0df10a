import { useEffect, useRef } from 'react';
import { type ScrollView, type View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

/** Scrolls to what follows a part of the content, shortly after that part has its final height. */
export function useSectionScroll(isWanted: boolean) {
  const ref = useRef<ScrollView>(null);
  const above = useRef<View>(null);

  useEffect(() => {
    if (!isWanted) return undefined;
    // It is asked for its height: on a slow device, the event that tells of it comes later than this.
    const scroll = () =>
      above.current?.measure((_x, y, _width, height) =>
        ref.current?.scrollTo({ y: y + height + spacing.lg - 12, animated: true }),
      );
    const timer = setTimeout(scroll, 120);
    return () => clearTimeout(timer);
  }, [isWanted]);

  return { ref, above };
}
