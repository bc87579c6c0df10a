import { createContext, type RefObject, use, useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, type View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

type Reveal = (place: View, animated: boolean) => void;

/** What lies over a screen has no part in how that scrolls. */
export const RevealContext = createContext<Reveal | undefined>(undefined);

/** For the button that follows, or for the highest bar over a screen's foot. While somebody types, there is none. */
const roomBelow = () => (Keyboard.isVisible() ? spacing.lg : 180);

type Extent = { top: number; height: number };

/** How far to scroll until it is in sight, its top first. */
function distanceTo(place: Extent, frame: Extent) {
  const above = place.top - spacing.lg - frame.top;
  const below = place.top + place.height + roomBelow() - frame.top - frame.height;
  return above < 0 ? above : Math.max(0, Math.min(above, below));
}

/** Brings what comes up in it into sight, where that asks for it by `useReveal`. */
export function RevealingScrollView({
  ref,
  onScroll,
  ...props
}: Omit<ScrollViewProps, 'ref'> & { ref?: RefObject<ScrollView | null> }) {
  const ownRef = useRef<ScrollView>(null);
  const scrollView = ref ?? ownRef;
  const offset = useRef(0);
  const awaited = useRef<number>(undefined);

  const reveal: Reveal = (place, animated) => {
    // Of several that come up together, the first.
    awaited.current ??= requestAnimationFrame(() => {
      awaited.current = undefined;
      place.measureInWindow((_x, top, _width, height) =>
        scrollView.current?.getNativeScrollRef()?.measureInWindow((_left, frameTop, _frameWidth, frameHeight) => {
          const distance = distanceTo({ top, height }, { top: frameTop, height: frameHeight });
          if (distance !== 0) scrollView.current?.scrollTo({ y: offset.current + distance, animated });
        }),
      );
    });
  };

  return (
    <RevealContext value={reveal}>
      <ScrollView
        ref={scrollView}
        scrollEventThrottle={16}
        {...props}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y;
          onScroll?.(event);
        }}
      />
    </RevealContext>
  );
}

/**
 * Brings a view into sight whenever it has something new to say, as after a press. What it says from the start moves
 * nothing.
 */
export function useReveal(news: string | undefined) {
  const place = useRef<View>(null);
  const known = useRef(news);
  const reveal = use(RevealContext);
  const show = useEffectEvent(() => {
    if (place.current) reveal?.(place.current, true);
  });
  useEffect(() => {
    if (news && news !== known.current) show();
    known.current = news;
  }, [news]);
  return place;
}

/** For a view that is in sight from the start, however far down it stands. */
export function useRevealAtStart() {
  const place = useRef<View>(null);
  const reveal = use(RevealContext);
  const show = useEffectEvent(() => {
    if (place.current) reveal?.(place.current, false);
  });
  useEffect(() => show(), []);
  return place;
}
