import { StyleSheet, View } from 'react-native';

import { type StaffMember } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { IconText } from '@/ui/text/IconText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type InviteContactsProps = { label: string } & Pick<StaffMember, 'email' | 'phone'>;

/** How an invitation reaches somebody. */
export const InviteContacts = ({ label, email, phone }: InviteContactsProps) => (
  <View style={styles.contacts}>
    <Text look="caption">{label}</Text>
    {email && (
      <IconText look="value" icon="email-outline">
        {email}
      </IconText>
    )}
    {phone && (
      <IconText look="value" icon="phone-outline">
        {formatPhone(phone)}
      </IconText>
    )}
    {!email && !phone && <Text look="cardText">Invite contact pending</Text>}
  </View>
);

const styles = StyleSheet.create({ contacts: { gap: spacing.xs } });
