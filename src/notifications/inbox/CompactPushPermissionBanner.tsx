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
import { colors, radius, spacing } from '@/ui/theme/theme';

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
        <Text numberOfLines={1} look="cardTitle">
          Push notifications are off
        </Text>
        <Text numberOfLines={1} look="caption">
          Turn them on for timely updates.
        </Text>
      </View>
      <Text look="action">SETTINGS</Text>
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
  texts: { flex: 1 },
});
