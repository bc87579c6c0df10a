import { StyleSheet, View } from 'react-native';

import { type StaffMember } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type InviteContactsProps = { label: string } & Pick<StaffMember, 'email' | 'phone'>;

/** How an invitation reaches somebody. */
export const InviteContacts = ({ label, email, phone }: InviteContactsProps) => (
  <View style={styles.contacts}>
    <Text look="caption">{label}</Text>
    {email && <Contact icon="email-outline">{email}</Contact>}
    {phone && <Contact icon="phone-outline">{formatPhone(phone)}</Contact>}
    {!email && !phone && <Text look="cardText">Invite contact pending</Text>}
  </View>
);

const Contact = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.contact}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text look="value" style={styles.value}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  contacts: { gap: spacing.xs },
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { flex: 1 },
});
