import { Pressable, StyleSheet } from 'react-native';

import { NotificationBellIcon } from '@/ui/button/NotificationBellIcon';

type BellButtonProps = { unreadCount: number; onPress: () => void };

/** The bell as screens have it, at the right end of their header. */
export const BellButton = ({ unreadCount, onPress }: BellButtonProps) => (
  <Pressable role="button" aria-label="Notifications" onPress={onPress} style={styles.button}>
    <NotificationBellIcon unreadCount={unreadCount} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
