import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { useAnnouncement } from '@/ui/text/useAnnouncement';
import { colors, fonts, radius, screen, shadow, spacing } from '@/ui/theme/theme';

import { useOnTop } from './onTop';
import { createSlidingCard } from './slidingCard';

type TopAlertProps = {
  visible: boolean;
  /** Shown when there is no body. */
  title: string;
  body?: string;
  icon?: IconName;
  tone?: 'success' | 'error';
  /** In ms, until it leaves by itself. */
  duration?: number;
  /** The alert has left: the screen sets `visible` to false. */
  onDismiss: () => void;
};

/**
 * Tells how an action ended. Stands beside the screen's frame, above everything else. It ends when the user goes on to
 * another screen; one that comes only then waits until they are back.
 */
export function TopAlert({ visible, ...alert }: TopAlertProps) {
  const { title, body, icon, tone, duration, onDismiss } = alert;
  const isScreenShown = useIsFocused();
  const end = useEffectEvent(() => visible && onDismiss());
  useEffect(() => (isScreenShown ? () => void end() : undefined), [isScreenShown]);
  // Another message is another alert: it slides in anew, and one that was leaving takes nothing with it.
  return visible && isScreenShown && <VisibleAlert key={[title, body, icon, tone, duration].join('\n')} {...alert} />;
}

function VisibleAlert({
  title,
  body,
  icon = 'check-circle-outline',
  tone = 'success',
  duration = 2600,
  onDismiss,
}: Omit<TopAlertProps, 'visible'>) {
  const { top } = useSafeAreaInsets();
  const [card] = useState(createSlidingCard);
  const dismiss = useEffectEvent(onDismiss);
  useEffect(() => card.show(duration, () => dismiss()), [card, duration]);

  const text = body || title;
  useAnnouncement(text);

  const isError = tone === 'error';
  return useOnTop(
    <View style={[styles.layer, { top }]}>
      <Animated.View
        role="alert"
        style={[styles.card, isError && styles.error, { transform: [{ translateY: card.offset }] }]}
        {...card.gestures}
      >
        <View style={styles.icon}>
          <Icon name={icon} size={18} color={isError ? colors.danger : colors.lime} />
        </View>
        <Text style={styles.text}>{text}</Text>
      </Animated.View>
    </View>,
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 1000,
    elevation: 1000,
    alignItems: 'center',
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    width: '100%',
    maxWidth: screen.maxWidth - spacing.xl,
    minHeight: 54,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(18, 28, 23, 0.96)',
    userSelect: 'none',
    ...shadow,
  },
  error: { borderColor: 'rgba(255, 136, 92, 0.45)' },
  icon: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28 },
  text: { flex: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
});
