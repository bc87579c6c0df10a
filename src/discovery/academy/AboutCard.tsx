import { StyleSheet, View } from 'react-native';

import { type AcademyView, NO_RATING } from '@/core/domain/academyViews';
import { SectionCard } from '@/ui/card/SectionCard';
import { BodyText } from '@/ui/text/BodyText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatPlanCount, getAcademyVenueLabel, getPublicAcademyDescription } from './academyProfile';

type AboutCardProps = { academy: AcademyView; sports: string; planCount: number };

export const AboutCard = ({ academy, sports, planCount }: AboutCardProps) => (
  <SectionCard icon="information-outline" title="About">
    <BodyText>{getPublicAcademyDescription(academy, sports)}</BodyText>
    <View>
      <InfoRow label="Sports" value={sports} />
      <InfoRow label="Venue" value={getAcademyVenueLabel(academy)} />
      <InfoRow label="Active plans" value={formatPlanCount(planCount)} />
      <InfoRow label="Player rating" value={academy.rating === NO_RATING ? 'No reviews yet' : academy.rating} />
    </View>
  </SectionCard>
);

const InfoRow = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text look="cardText" color="muted">
      {label}
    </Text>
    <Text look="value" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
