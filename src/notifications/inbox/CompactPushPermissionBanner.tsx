import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ensureNotificationAccess } from '@/notifications/notificationAccess';
import { onForeground } from '@/platform/appState';
import { isPhysicalDevice } from '@/platform/device';
import { openAppSettings } from '@/platform/links';
import { loadPushService } from '@/platform/push';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

async function isPushOff() {
  if (!isPhysicalDevice()) return false;
  return (await ensureNotificationAccess(await loadPushService())) !== 'ready';
}

/** Shows only while the phone doesn't let the app post notifications. */
export function CompactPushPermissionBanner() {
  const [isOff, setIsOff] = useState(false);
  useEffect(() => {
    const check = () =>
      void isPushOff()
        .catch(() => false)
        .then(setIsOff);
    check();
    return onForeground(check);
  }, []);

  if (!isOff) return null;
  return (
    <DimmingPressable
      pressedOpacity={0.8}
      aria-label="Push notifications are off. Open notification settings"
      onPress={() => void openAppSettings()}
      style={styles.banner}
    >
      <Icon name="bell-off-outline" size={20} color={colors.warning} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          Push notifications are off
        </Text>
        <Text numberOfLines={1} style={styles.line}>
          Turn them on for timely updates.
        </Text>
      </View>
      <Text style={styles.action}>SETTINGS</Text>
      <Icon name="chevron-right" size={18} color={colors.lime} />
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 54,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceSoft,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 13, lineHeight: 18 },
  line: { color: colors.muted, fontFamily: fonts.body, fontSize: 11, lineHeight: 16 },
  action: { color: colors.lime, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 0.8 },
});
