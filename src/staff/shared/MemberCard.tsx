import { StyleSheet, View } from 'react-native';

import { type StaffMember } from '@/core/api/records/staff';
import { formatRoleLabel, type GivenRole } from '@/core/domain/staffRoles';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { standingOf } from './standing';

/** Whom a screen is about; `role` may be one that isn't saved yet. */
export function MemberCard({ member, role }: { member: StaffMember; role: GivenRole }) {
  const { label, tone } = standingOf(member.status, member.has_active_invite);
  return (
    <Card>
      <ItemRow
        lead={<ProfileAvatar size={54} name={member.full_name} profileImageUrl={member.profile_image_url} />}
        title={
          <Text look="sectionTitle" numberOfLines={2}>
            {member.full_name}
          </Text>
        }
        note={
          <View style={styles.line}>
            <Text look="cardText">{formatRoleLabel(role)}</Text>
            <Tag tone={tone}>{label}</Tag>
          </View>
        }
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
});
