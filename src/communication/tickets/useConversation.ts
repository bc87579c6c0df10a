import { useEffect, useRef, useState } from 'react';
import { type ScrollView, type ScrollViewProps } from 'react-native';

import { type SupportMessage } from '@/core/api/records/support';

const PAGE = 30;

/**
 * Opens a long conversation at its end, and goes there each time a message is added. Earlier ones are drawn when they are
 * asked for, and leave what is being read in its place.
 */
export function useConversation(messages: SupportMessage[] = []) {
  const { length } = messages;
  const [count, setCount] = useState(PAGE);
  const [known, remember] = useState(length);
  // Those in sight stay when others are added.
  if (length !== known) {
    remember(length);
    if (known > 0) setCount(count + Math.max(0, length - known));
  }

  const scrollView = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  useEffect(() => {
    if (length === 0) return undefined;
    const frame = requestAnimationFrame(() => {
      scrollView.current?.scrollToEnd({ animated: hasScrolled.current });
      hasScrolled.current = true;
    });
    return () => cancelAnimationFrame(frame);
  }, [length]);

  const place = useRef({ offset: 0, height: 0, isGrowingAbove: false });
  const scrolling: ScrollViewProps = {
    onScroll: ({ nativeEvent }) => {
      place.current.offset = nativeEvent.contentOffset.y;
    },
    onContentSizeChange: (_width, height) => {
      const { offset, height: before, isGrowingAbove } = place.current;
      place.current = { offset, height, isGrowingAbove: false };
      if (isGrowingAbove) scrollView.current?.scrollTo({ y: offset + height - before, animated: false });
    },
  };

  return {
    scrollView,
    scrolling,
    shown: messages.slice(-count),
    earlier: Math.max(0, length - count),
    showEarlier: () => {
      place.current.isGrowingAbove = true;
      setCount(count + PAGE);
    },
  };
}
