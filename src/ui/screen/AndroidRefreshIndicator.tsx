/*
 * Draws a wheel of twelve spokes from plain views and leaves its turning to LoopingView.
 */
import { StyleSheet, View } from 'react-native';

import { type Loop } from '@/ui/theme/loop';
import { LoopingView } from '@/ui/theme/LoopingView';
import { colors, spacing } from '@/ui/theme/theme';

/**
 * 0 and 360 degrees look alike and the speed is even, so one turn can follow another without a
 * jump.
 */
const turn: Loop = {
  transform: 'rotate',
  range: ['0deg', '360deg'],
  rest: 0,
  duration: 820,
  easing: 'linear',
};

const wheel = 34;
const spokes = Array.from({ length: 12 }, (_, index) => index);

/** The wheel that turns over the top edge of a view while it is refreshed. */
export function AndroidRefreshIndicator() {
  // Each arm is as large as the wheel and turns about the same centre, which carries the spoke at
  // its top round the rim. Opacity climbs with the index from 0.2 to 0.915.
  return (
    <View style={styles.indicator} accessible role="progressbar" aria-label="Refreshing content">
      <LoopingView loop={turn} style={styles.wheel}>
        {spokes.map((index) => (
          <View key={index} style={[styles.arm, { transform: [{ rotate: `${30 * index}deg` }] }]}>
            <View style={[styles.spoke, { opacity: 0.2 + 0.065 * index }]} />
          </View>
        ))}
      </LoopingView>
    </View>
  );
}

/**
 * The indicator spans the full width, so pointerEvents lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  indicator: {
    position: 'absolute',
    top: spacing.xl,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  wheel: { width: wheel, height: wheel },
  arm: { position: 'absolute', width: wheel, height: wheel, alignItems: 'center' },
  spoke: { width: 3, height: 9, borderRadius: 2, backgroundColor: colors.textSoft },
});
