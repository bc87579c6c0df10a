import { StyleSheet, View } from 'react-native';

import { type StaffCandidate } from '@/core/api/records/staff';
import { StaffAvatar } from '@/staff/shared/StaffAvatar';
import { standingOf } from '@/staff/shared/standing';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type CandidateCardProps = { candidate: StaffCandidate; roleLabel: string; onPress: () => void };

/** A login, and how it stands with the academy. */
export function CandidateCard({ candidate, roleLabel, onPress }: CandidateCardProps) {
  const { full_name, email, phone, profile_image_url, staff_status, has_active_invite } = candidate;
  const { label, tone } = standingOf(staff_status ?? 'registered', has_active_invite);
  return (
    <PressableCard onPress={onPress} style={styles.card}>
      <StaffAvatar name={full_name} profileImageUrl={profile_image_url} />
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text look="cardTitle" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
            {full_name}
          </Text>
          <Tag tone={tone}>{label}</Tag>
        </View>
        <Text look="caption" numberOfLines={1} adjustsFontSizeToFit={false}>
          {`${roleLabel} • ${email || phone || 'Contact hidden'}`}
        </Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  // A long name takes a line for itself.
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  name: { flexGrow: 1, maxWidth: '100%' },
});
