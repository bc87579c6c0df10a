import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

type ChipRowProps = {
  /** The position of the selected chip, which stays in view. */
  selected: number;
  /** The chips. */
  children: ReactNode;
};

/** Chips in one row that scrolls sideways. */
export function ChipRow({ selected, children }: ChipRowProps) {
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [places, setPlaces] = useState<Partial<Record<number, { x: number; width: number }>>>({});
  const place = places[selected];

  useEffect(() => {
    if (place && width > 0) row.current?.scrollTo({ x: Math.max(0, place.x + place.width / 2 - width / 2) });
  }, [place, width]);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      contentContainerStyle={styles.content}
    >
      {Children.map(children, (chip, index) => (
        <View
          onLayout={({ nativeEvent: { layout } }) =>
            setPlaces((known) => ({ ...known, [index]: { x: layout.x, width: layout.width } }))
          }
        >
          {chip}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.sm, paddingRight: spacing.md } });
