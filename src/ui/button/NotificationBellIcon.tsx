import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts } from '@/ui/theme/theme';

type NotificationBellIconProps = { unreadCount: number; iconSize?: number; iconColor?: string };

/** The badge stands outside the bell's own box. */
export const NotificationBellIcon = ({
  unreadCount,
  iconSize = 20,
  iconColor = colors.textSoft,
}: NotificationBellIconProps) => (
  <View style={{ width: iconSize, height: iconSize }}>
    <Icon name="bell-outline" size={iconSize} color={iconColor} />
    {unreadCount > 0 && (
      <View style={[styles.badge, badgeFor(unreadCount)]}>
        <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.count}>
          {unreadCount > 99 ? '99+' : unreadCount}
        </Text>
      </View>
    )}
  </View>
);

const badgeFor = (count: number) => (count > 99 ? badges.many : count > 9 ? badges.twoDigits : badges.oneDigit);

const badges = StyleSheet.create({
  oneDigit: { top: -13, right: -13, minWidth: 24, height: 24, paddingHorizontal: 6 },
  twoDigits: { top: -16, right: -16, minWidth: 30, height: 30 },
  many: { top: -16, right: -19, minWidth: 36, height: 30, paddingHorizontal: 5 },
});

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.lime,
    boxShadow: '0 4px 12px #4EFF126B',
    elevation: 5,
  },
  count: { color: colors.limeMuted, fontFamily: fonts.body, fontSize: 12, lineHeight: 15, letterSpacing: -0.2 },
});
