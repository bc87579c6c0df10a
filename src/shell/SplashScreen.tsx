import { LinearGradient } from 'expo-linear-gradient';
import { useFocusEffect, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { APP_VARIANT } from '@/core/config';
import { startRoute } from '@/core/navigation/access';
import { addressOf } from '@/core/navigation/address';
import { useAuth } from '@/core/session/AuthProvider';
import { blendInto } from '@/platform/blend';
import { KEVRANDO_HERO_SOURCE, LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Text } from '@/ui/text/Text';
import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { colors, fonts, screen, spacing } from '@/ui/theme/theme';

import { launchedAt } from './launch';

/** In ms. */
const DURATION = 2300;
/** What remains at least after the session has changed. */
const SHORTEST = 350;

/**
 * Shows the brand, and leads to the user's start route: from the opening of the app, from an unknown address, and when
 * the session has closed every other screen.
 */
export function SplashScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const [openedAt] = useState(() => launchedAt() ?? Date.now());

  // Both outlast a session that is merely renewed: each call of `prefetch` builds the screen anew.
  const isSignedIn = session !== undefined;
  const destination = addressOf(startRoute({ session, edition: APP_VARIANT }));

  useFocusEffect(() => {
    // It loads while the brand moves.
    if (isSignedIn) router.prefetch(destination);
    const wait = Math.max(DURATION - (Date.now() - openedAt), SHORTEST);
    const departure = setTimeout(() => blendInto(() => router.dismissTo(destination)), wait);
    return () => clearTimeout(departure);
  });

  return <Brand />;
}

/** It moves on from where it was, when it stands in another place by now. */
export function Brand() {
  const { progress, logoScale, wordOpacity } = useBrandMotion();
  return (
    <View style={styles.screen}>
      <Picture source={KEVRANDO_HERO_SOURCE} />
      <LinearGradient colors={['#08100D66', '#08100D80', '#08100DD9']} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['#030604D9', '#03060400']} style={styles.band} />
      <LinearGradient colors={['#4EFF1200', '#4EFF1226']} style={styles.glow} />
      <SafeAreaView style={styles.content}>
        <View style={styles.stage}>
          <Animated.View style={[styles.frame, { transform: [{ scale: logoScale }] }]}>
            <Picture source={LOGO_SOURCE} style={styles.logo} />
          </Animated.View>
          <Animated.Text allowFontScaling={false} style={[styles.word, { opacity: wordOpacity }]}>
            KEVRANDO
          </Animated.Text>
        </View>
        <View style={styles.loader}>
          <View style={styles.track}>
            <Animated.View style={[styles.fill, { transform: [{ scaleX: progress }] }]} />
          </View>
          <Text style={styles.caption}>INITIALIZING GAME</Text>
        </View>
      </SafeAreaView>
    </View>
  );
}

const easing = Easing.out(Easing.cubic);

/** Runs once, the same for those who like less motion. */
function useBrandMotion() {
  const [{ left, motion }] = useState(() => {
    const done = Math.min(1, (Date.now() - (launchedAt() ?? Date.now())) / DURATION);
    return {
      left: 1 - done,
      motion: {
        progress: new Animated.Value(easing(done)),
        logoScale: new Animated.Value(done > 0.4 ? 1 : 0.88),
        wordOpacity: new Animated.Value(done > 0.4 ? 1 : 0),
      },
    };
  });

  useEffect(() => {
    const toOne = { toValue: 1, useNativeDriver: hasNativeDriver };
    const movement = Animated.parallel([
      Animated.timing(motion.progress, { ...toOne, duration: DURATION * left, easing }),
      Animated.spring(motion.logoScale, { ...toOne, friction: 7, tension: 55 }),
      Animated.timing(motion.wordOpacity, { ...toOne, duration: 520, delay: 260, easing }),
    ]);
    movement.start();
    return () => movement.stop();
  }, [motion, left]);

  return motion;
}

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
