import { StyleSheet, View } from 'react-native';

import { type StaffCandidate } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { StaffAvatar } from '@/staff/shared/StaffAvatar';
import { standingOf } from '@/staff/shared/standing';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

type CandidateCardProps = { candidate: StaffCandidate; roleLabel: string; onPress: () => void };

/** A login, and how it stands with the academy. */
export function CandidateCard({ candidate, roleLabel, onPress }: CandidateCardProps) {
  const { full_name, email, phone, profile_image_url, staff_status, has_active_invite } = candidate;
  const { label, tone } = standingOf(staff_status ?? 'registered', has_active_invite);
  return (
    <PressableCard onPress={onPress} style={styles.card}>
      <ItemRow
        lead={<StaffAvatar name={full_name} profileImageUrl={profile_image_url} />}
        title={full_name}
        subtitle={`${roleLabel}\n${email || formatPhone(phone) || 'Contact hidden'}`}
      >
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </ItemRow>
      <View style={styles.standing}>
        <Tag tone={tone}>{label}</Tag>
      </View>
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  // The standing is read out after the name, and stands above it, which needs the whole width.
  card: { flexDirection: 'column-reverse', gap: 0, paddingTop: spacing.sm },
  standing: { alignSelf: 'flex-end', marginRight: -spacing.sm },
});
