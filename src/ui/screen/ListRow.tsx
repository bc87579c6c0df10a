import { type ReactNode } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';

import { useSame } from '@/core/data/useSame';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';

/** Where an item stands in its section. */
export type Place = { isFirst: boolean; isLast: boolean };

export type RowMotion = Animated.WithAnimatedValue<ViewStyle>;

type ContentProps<Item> = Place & { item: Item; render: (item: Item, place: Place) => ReactNode };
type ListRowProps<Item> = ContentProps<Item> & { style: StyleProp<ViewStyle>; motion?: RowMotion };

/** An item of a `ListScreen`. When its drawing fails, only this row shows that. */
export function ListRow<Item>({ style, motion, ...content }: ListRowProps<Item>) {
  const row = (
    <PieceBoundary>
      <Content {...content} />
    </PieceBoundary>
  );
  return motion ? <Animated.View style={[style, motion]}>{row}</Animated.View> : <View style={style}>{row}</View>;
}

/** Keeps what was drawn, however often the list draws its rows, and even when its items were worked out anew. */
function Content<Item>({ item, isFirst, isLast, render }: ContentProps<Item>) {
  const same = useSame(item);
  return <>{render(same, { isFirst, isLast })}</>;
}
