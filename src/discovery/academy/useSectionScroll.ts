import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView } from 'react-native';

import { spacing } from '@/ui/theme/theme';

/** Scrolls to what follows a part of the content, shortly after that part has its final height. */
export function useSectionScroll(isWanted: boolean) {
  const ref = useRef<ScrollView>(null);
  const end = useRef(0);

  useEffect(() => {
    if (!isWanted) return undefined;
    const scroll = () => ref.current?.scrollTo({ y: end.current + spacing.lg - 12, animated: true });
    const timer = setTimeout(scroll, 120);
    return () => clearTimeout(timer);
  }, [isWanted]);

  return {
    ref,
    onLayoutAbove: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      end.current = layout.y + layout.height;
    },
  };
}
