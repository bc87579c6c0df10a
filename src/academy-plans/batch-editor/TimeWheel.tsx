import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { onArrowKeys } from '@/platform/arrowKeys';
import { Text } from '@/ui/text/Text';

type Option<Value> = { label: string; value: Value };

type TimeWheelProps<Value> = {
  /** It can be spun on and on. */
  circular?: boolean;
  'aria-label': string;
  options: Option<Value>[];
  selected: Value;
  onSelect: (value: Value) => void;
};

const ITEM = 32;
/** Seven items. */
export const WHEEL_HEIGHT = 224;
/** Above the first item and below the last, so that any can stand in the middle. */
export const BESIDE_MIDDLE = (WHEEL_HEIGHT - ITEM) / 2;

/** A circular wheel has its options that often, and returns to the middle round whenever it rests. */
const ROUNDS = 21;
/** In ms. Not every platform says when a column has come to rest. */
const REST = 120;

/** A column that is scrolled until what is meant stands in the middle. */
export function TimeWheel<Value extends string | number>({
  circular = false,
  'aria-label': label,
  options,
  selected,
  onSelect,
}: TimeWheelProps<Value>) {
  const frame = useRef<View>(null);
  const column = useRef<ScrollView>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Where it shall be, and where it was last seen. */
  const place = useRef(0);
  const seen = useRef(0);
  /** Where a press has sent it. A slow phone can rest on the way there. */
  const goal = useRef<number>(undefined);
  const [rest, setRest] = useState<object>();

  const index = Math.max(
    0,
    options.findIndex(({ value }) => value === selected),
  );
  const home = circular ? Math.floor(ROUNDS / 2) * options.length + index : index;
  const items = circular ? Array.from({ length: ROUNDS }, () => options).flat() : options;

  const [firstOffset] = useState({ x: 0, y: home * ITEM });

  const moveTo = (position: number, animated = false) => {
    place.current = position;
    if (!animated) seen.current = position;
    column.current?.scrollTo({ y: position * ITEM, animated });
  };
  const follow = () => {
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => {
      restTimer.current = undefined;
      setRest({});
    }, REST);
  };
  const choose = (position: number) => {
    const item = items[position];
    if (!item) return;
    goal.current = position;
    moveTo(position, true);
    follow();
    onSelect(item.value);
  };

  const settle = useEffectEvent(() => {
    const position = goal.current ?? seen.current;
    if (Math.abs(position - seen.current) > 0.1) {
      // Still on its way. A jump would add to what is left of it, and end beyond.
      moveTo(position, true);
      follow();
      return;
    }
    const item = items[Math.min(items.length - 1, Math.max(0, Math.round(position)))]!;
    goal.current = undefined;
    if (item.value === selected) moveTo(home);
    else onSelect(item.value);
  });
  useEffect(() => {
    if (rest) settle();
  }, [rest]);

  const jumpTo = useEffectEvent((position: number) => {
    // What moves there by itself goes on to do so.
    if (!restTimer.current) moveTo(position);
  });
  useLayoutEffect(() => jumpTo(home), [home]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const turn = useEffectEvent((by: 1 | -1) => choose(place.current + by));
  useEffect(() => onArrowKeys(frame.current, (by) => turn(by)), []);

  return (
    <View
      ref={frame}
      accessible
      tabIndex={0}
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={options.length - 1}
      aria-valuenow={index}
      aria-valuetext={options[index]?.label}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(place.current + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      style={styles.frame}
    >
      <ScrollView
        ref={column}
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        tabIndex={-1}
        nestedScrollEnabled
        bounces={false}
        overScrollMode="never"
        decelerationRate="fast"
        snapToInterval={ITEM}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScrollBeginDrag={() => (goal.current = undefined)}
        onScroll={({ nativeEvent }) => {
          seen.current = nativeEvent.contentOffset.y / ITEM;
          follow();
        }}
        onContentSizeChange={() => moveTo(home)}
        contentOffset={firstOffset}
        contentContainerStyle={styles.items}
      >
        {items.map(({ label: name, value }, position) => (
          <Pressable key={position} tabIndex={-1} onPress={() => choose(position)} style={styles.item}>
            <Text look={value === selected ? 'figure' : 'sectionTitle'} color={value === selected ? 'text' : 'muted'}>
              {name}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, height: WHEEL_HEIGHT },
  items: { paddingVertical: BESIDE_MIDDLE },
  item: { alignItems: 'center', justifyContent: 'center', height: ITEM },
});
