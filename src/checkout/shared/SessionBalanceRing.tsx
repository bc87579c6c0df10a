/*
 * Draws the sessions left in a plan as a coloured ring around the number. The balance becomes a
 * percentage, which picks the colour and is handed to `Arc`. There a single animated value runs
 * from 100 down to that percentage, and the rotations and the opacity are all interpolated from
 * it, so the parts can't drift apart.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { colors, spacing } from '@/ui/theme/theme';
import { useReduceMotion } from '@/ui/theme/useReduceMotion';

import { sessionBalanceTone } from './playerHistory';

type SessionBalanceRingProps = { remaining: number; total: number };

/** How many of a plan's sessions are left. The ring runs down from a full one to their share. */
export function SessionBalanceRing({ remaining, total }: SessionBalanceRingProps) {
  // A total of 0 would divide by zero and gives an empty ring instead; a balance above the total
  // stops at a full one.
  const percent = total > 0 ? Math.min(Math.max((remaining / total) * 100, 0), 100) : 0;
  // 5 of 12 is about 42% and lime, 4 of 12 about 33% and a warning, 2 of 12 danger. The glow
  // appends two hex digits of opacity to this colour, so it has to be written as six hex digits.
  const color = colors[sessionBalanceTone(remaining, percent)];
  return (
    <View accessible role="img" aria-label={`${remaining} of ${total} plan sessions remaining`} style={styles.stage}>
      <View style={[styles.glow, { backgroundColor: `${color}21`, boxShadow: `0 0 30px ${color}8C` }]} />
      <View style={[styles.circle, styles.track]} />
      <Arc percent={percent} color={color} />
      <View style={styles.disc}>
        <LabelText color="muted">REMAINING</LabelText>
        <Text look="hero" color="text">
          {remaining}
        </Text>
        <Text look="caption">{`/ ${total} total`}</Text>
      </View>
    </View>
  );
}

/**
 * Clockwise from the top. Two half rings turn into sight behind the window of the other half, the second when the first
 * has arrived; round ends lie over both.
 */
function Arc({ percent, color }: { percent: number; color: string }) {
  // Kept in state so that renders share one value; a new one would cut the running animation off
  // from the view.
  const [value] = useState(() => new Animated.Value(100));
  const isReduced = useReduceMotion();
  useEffect(() => {
    // Each change of the percentage starts again from a full ring. With reduced motion the value
    // is already at its target, so the timing below moves nothing.
    value.setValue(isReduced ? percent : 100);
    const run = Animated.timing(value, {
      toValue: percent,
      duration: 900,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [value, percent, isReduced]);

  // Takes the angles at 0, 50 and 100 percent. At 75 the right window's half ring rests at 180
  // degrees, the left one's stands at 90 and the moving end at 270.
  const turned = (degrees: [number, number, number]) => ({
    transform: [
      { rotate: value.interpolate({ inputRange: [0, 50, 100], outputRange: degrees.map((each) => `${each}deg`) }) },
    ],
  });
  // The opacity drops to 0 at exactly 0 percent, where the two round ends would otherwise remain
  // as a dot at the top.
  return (
    <Animated.View
      style={[styles.circle, { opacity: value.interpolate({ inputRange: [0, 0.1, 100], outputRange: [0, 1, 1] }) }]}
    >
      <View style={[styles.window, styles.right]}>
        <Animated.View style={[styles.circle, styles.fromRight, turned([0, 180, 180])]}>
          <View style={[styles.half, styles.leftHalf, { borderColor: color }]} />
        </Animated.View>
      </View>
      <View style={styles.window}>
        <Animated.View style={[styles.circle, turned([0, 0, 180])]}>
          <View style={[styles.half, styles.rightHalf, { borderColor: color }]} />
        </Animated.View>
      </View>
      <View style={[styles.end, { backgroundColor: color }]} />
      <Animated.View style={[styles.circle, turned([0, 180, 360])]}>
        <View style={[styles.end, { backgroundColor: color }]} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The windows and half rings are half this wide; an even number keeps their seam on a whole unit.
 */
const SIZE = 196;
const STROKE = 16;
const GLOW = 168;
/**
 * The ring's hole measures 196 - 2 * 16 = 164, so the disc leaves a gap of 8 all round.
 */
const DISC = 148;

/**
 * `fromRight` cancels the offset of the right window, so that its content turns about the centre
 * of the whole ring.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE, margin: spacing.lg },
  glow: { position: 'absolute', width: GLOW, height: GLOW, borderRadius: GLOW / 2 },
  circle: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE },
  track: { borderWidth: STROKE, borderRadius: SIZE / 2, borderColor: colors.surfaceMuted },
  window: { position: 'absolute', top: 0, left: 0, width: SIZE / 2, height: SIZE, overflow: 'hidden' },
  right: { left: SIZE / 2 },
  fromRight: { left: -SIZE / 2 },
  half: { position: 'absolute', top: 0, width: SIZE / 2, height: SIZE, borderWidth: STROKE },
  leftHalf: {
    left: 0,
    borderRightWidth: 0,
    borderTopLeftRadius: SIZE / 2,
    borderBottomLeftRadius: SIZE / 2,
  },
  rightHalf: {
    right: 0,
    borderLeftWidth: 0,
    borderTopRightRadius: SIZE / 2,
    borderBottomRightRadius: SIZE / 2,
  },
  end: {
    position: 'absolute',
    top: 0,
    left: (SIZE - STROKE) / 2,
    width: STROKE,
    height: STROKE,
    borderRadius: STROKE / 2,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.background,
  },
});
