import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KEVRANDO_HERO_SOURCE, LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Text } from '@/ui/text/Text';
import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { colors, fonts, screen, spacing } from '@/ui/theme/theme';

/** In ms, until the bar is full. */
export const DURATION = 2300;

/** Moves once, the same for those who like less motion. One that takes another's place goes on where that one is. */
export function Brand({ since }: { since: number }) {
  const clock = useClock(since);
  const along = (motion: (ms: number) => number) =>
    clock.interpolate({ inputRange: moments, outputRange: moments.map(motion) });
  return (
    <View style={styles.screen}>
      <Picture source={KEVRANDO_HERO_SOURCE} />
      <LinearGradient colors={['#08100D66', '#08100D80', '#08100DD9']} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['#030604D9', '#03060400']} style={styles.band} />
      <LinearGradient colors={['#4EFF1200', '#4EFF1226']} style={styles.glow} />
      <SafeAreaView style={styles.content}>
        <View style={styles.stage}>
          <Animated.View style={[styles.frame, { transform: [{ scale: along(logoScale) }] }]}>
            <Picture source={LOGO_SOURCE} style={styles.logo} />
          </Animated.View>
          <Animated.Text allowFontScaling={false} style={[styles.word, { opacity: along(wordOpacity) }]}>
            KEVRANDO
          </Animated.Text>
        </View>
        <View style={styles.loader}>
          <View style={styles.track}>
            <Animated.View style={[styles.fill, { transform: [{ scaleX: along(progress) }] }]} />
          </View>
          <Text style={styles.caption}>INITIALIZING GAME</Text>
        </View>
      </SafeAreaView>
    </View>
  );
}

// Where each part of the brand is after so many ms.
const slowingDown = (part: number) => Easing.out(Easing.cubic)(Math.min(Math.max(part, 0), 1));
const progress = (ms: number) => slowingDown(ms / DURATION);
const wordOpacity = (ms: number) => slowingDown((ms - 260) / 520);
/** On a spring with a tension of 55 and a friction of 7. */
function logoScale(ms: number) {
  const angle = 0.01279 * ms;
  return 1 - 0.12 * Math.exp(-0.011 * ms) * (Math.cos(angle) + 0.86 * Math.sin(angle));
}

const moments = Array.from({ length: DURATION / 20 + 1 }, (_, index) => index * 20);

/** Counts the ms since that moment. All motions follow it, so that they can go on anywhere. */
function useClock(since: number) {
  const [clock] = useState(() => new Animated.Value(passed(since)));

  useEffect(() => {
    // A start is busy: some time has passed since the drawing.
    clock.setValue(passed(since));
    const movement = Animated.timing(clock, {
      toValue: DURATION,
      duration: DURATION - passed(since),
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    movement.start();
    return () => movement.stop();
  }, [clock, since]);

  return clock;
}

const passed = (since: number) => Math.min(Math.max(Date.now() - since, 0), DURATION);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background, overflow: 'hidden' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: '48%' },
  // Wider than the screen, so that its round edge is seen only where it is faint.
  glow: {
    position: 'absolute',
    bottom: 0,
    left: '-25%',
    right: '-25%',
    height: '44%',
    borderTopLeftRadius: 280,
    borderTopRightRadius: 280,
  },
  content: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: spacing.huge,
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    paddingBottom: 64,
  },
  stage: { alignItems: 'center', gap: spacing.xl },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 124,
    height: 124,
    borderRadius: 62,
    boxShadow: '0 0 48px 6px #4EFF1240',
  },
  logo: { width: 122, height: 122 },
  word: {
    color: colors.text,
    fontFamily: fonts.display,
    fontSize: 42,
    lineHeight: 48,
    letterSpacing: 4.5,
    textAlign: 'center',
    textShadowColor: '#030604CC',
    textShadowOffset: { width: 0, height: 4 },
    textShadowRadius: 14,
  },
  loader: { gap: spacing.lg, marginHorizontal: spacing.xxxl },
  track: { height: 5, borderRadius: 3, backgroundColor: '#F5FAED26', overflow: 'hidden' },
  fill: { height: 5, borderRadius: 3, backgroundColor: colors.lime, transformOrigin: 'left' },
  caption: {
    color: colors.textSoft,
    fontFamily: fonts.bodyBold,
    fontSize: 16,
    letterSpacing: 2.1,
    textAlign: 'center',
  },
});
