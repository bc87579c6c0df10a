import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type PlatformAnnouncement } from '@/core/api/records/announcement';
import { colors, radius } from '@/ui/theme/theme';

import { HomeBannerSlide } from './HomeBannerSlide';

/** In ms, until the next slide comes by itself. */
const PERIOD = 5500;

/** A new list begins with its first slide: give it a key. */
export function HomeBannerCarousel({ banners }: { banners: PlatformAnnouncement[] }) {
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shownNow = useRef(0);
  const [shown, setShown] = useState(0);
  const [width, setWidth] = useState(0);
  const count = banners.length;
  const isSeen = useIsFocused();

  const mark = (index: number) => {
    shownNow.current = index;
    setShown(index);
  };

  const turn = useEffectEvent(() => {
    const next = (shownNow.current + 1) % count;
    mark(next);
    scroller.current?.scrollTo({ x: next * width, animated: true });
  });
  useEffect(() => {
    if (width === 0 || count < 2 || !isSeen) return undefined;
    const timer = setInterval(() => turn(), PERIOD);
    return () => clearInterval(timer);
  }, [width, count, isSeen]);
  useEffect(() => () => clearTimeout(rest.current), []);

  /** Not every platform says when a swipe has come to rest. */
  const followScroll = (offset: number) => {
    clearTimeout(rest.current);
    const nearest = Math.min(count - 1, Math.max(0, Math.round(offset / width)));
    rest.current = setTimeout(() => mark(nearest), 120);
  };

  return (
    <View
      style={styles.frame}
      onLayout={({ nativeEvent }) => {
        const measured = Math.round(nativeEvent.layout.width);
        if (measured > 0) setWidth(measured);
      }}
    >
      {width > 0 && (
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => followScroll(nativeEvent.contentOffset.x)}
        >
          {banners.map((banner) => (
            <HomeBannerSlide key={banner.id} banner={banner} width={width} />
          ))}
        </ScrollView>
      )}
      <View style={styles.dots}>
        {banners.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === shown && styles.shownDot]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { aspectRatio: 16 / 9, borderRadius: radius.lg, backgroundColor: colors.card, overflow: 'hidden' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 10,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: '#F5FAED80' },
  shownDot: { width: 17, backgroundColor: colors.lime },
});
