import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { ensureNotificationAccess } from '@/notifications/notificationAccess';
import { onForeground } from '@/platform/appState';
import { isPhysicalDevice } from '@/platform/device';
import { openAppSettings } from '@/platform/links';
import { loadPushService } from '@/platform/push';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ItemRow } from '@/ui/card/ItemRow';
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
      <ItemRow
        lead={<Icon name="bell-off-outline" size={20} color={colors.warning} />}
        title="Push notifications are off"
        subtitle="Turn them on for timely updates."
      >
        <Text look="action">SETTINGS</Text>
      </ItemRow>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    justifyContent: 'center',
    minHeight: 54,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceSoft,
  },
});
