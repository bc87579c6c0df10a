import { StyleSheet } from 'react-native';

import { NotificationBellIcon } from '@/ui/button/NotificationBellIcon';
import { StackRow } from '@/ui/card/StackRow';
import { colors } from '@/ui/theme/theme';

import { Sample } from './Sample';

const counts = [0, 1, 9, 10, 99, 100, 250];

export const BellSection = () => (
  <>
    <Sample name={`Unread: ${counts.join(', ')}`}>
      <StackRow style={styles.bells}>
        {counts.map((count) => (
          <NotificationBellIcon key={count} unreadCount={count} />
        ))}
      </StackRow>
    </Sample>
    <Sample name="Larger, in another colour">
      <StackRow style={styles.bells}>
        <NotificationBellIcon unreadCount={7} iconSize={28} iconColor={colors.lime} />
      </StackRow>
    </Sample>
  </>
);

const styles = StyleSheet.create({ bells: { gap: 31, paddingTop: 20, paddingBottom: 8 } });
