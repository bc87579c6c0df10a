import { StyleSheet, View } from 'react-native';

import { type StaffPermissions } from '@/core/api/records/staff';
import { type GivenRole, normalizeStaffPermissions, staffRolePermissions } from '@/core/domain/staffRoles';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type PermissionRowsProps = { role: GivenRole; permissions?: StaffPermissions | null };

/** What a member may do and what not: without a record, what every new one of the role begins with. */
export function PermissionRows({ role, permissions }: PermissionRowsProps) {
  const granted = normalizeStaffPermissions(role, permissions);
  return (
    <View style={styles.rows}>
      {staffRolePermissions[role].map(({ key, title, required }) => (
        <View key={key} style={styles.row}>
          <Icon
            name={granted[key] ? 'check' : 'close'}
            size={17}
            color={granted[key] ? colors.lime : colors.mutedDark}
          />
          <Text look="cardText" color={granted[key] ? 'textSoft' : 'muted'} style={styles.text}>
            {required ? `${title} · Required` : title}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
