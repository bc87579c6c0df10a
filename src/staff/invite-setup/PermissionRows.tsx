import { StyleSheet, View } from 'react-native';

import { type StaffPermissions } from '@/core/api/records/staff';
import { getDefaultStaffPermissions, type GivenRole, staffRolePermissions } from '@/core/domain/staffRoles';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type PermissionRowsProps = { role: GivenRole; permissions?: StaffPermissions };

/** What a member may do and what not: without a record, what every new one of the role begins with. */
export const PermissionRows = ({ role, permissions = getDefaultStaffPermissions(role) }: PermissionRowsProps) => (
  <View style={styles.rows}>
    {staffRolePermissions[role].map(({ key, title, required }) => {
      const isGranted = permissions[key] === true;
      return (
        <View key={key} style={styles.row}>
          <Icon name={isGranted ? 'check' : 'close'} size={17} color={isGranted ? colors.lime : colors.mutedDark} />
          <Text look="cardText" color={isGranted ? 'textSoft' : 'muted'} style={styles.text}>
            {required ? `${title} · Required` : title}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
