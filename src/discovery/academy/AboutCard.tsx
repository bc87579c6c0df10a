import { StyleSheet, View } from 'react-native';

import { type AcademyView, NO_RATING } from '@/core/domain/academyViews';
import { SectionCard } from '@/ui/card/SectionCard';
import { BodyText } from '@/ui/text/BodyText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { formatPlanCount, getAcademyVenueLabel, getPublicAcademyDescription } from './academyProfile';

type AboutCardProps = { academy: AcademyView; sports: string; planCount: number };

export const AboutCard = ({ academy, sports, planCount }: AboutCardProps) => (
  <SectionCard icon="information-outline" title="About">
    <BodyText style={styles.text}>{getPublicAcademyDescription(academy, sports)}</BodyText>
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
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 21 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  label: { color: colors.muted, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  value: {
    flexShrink: 1,
    color: colors.text,
    fontFamily: fonts.bodyBold,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'right',
  },
});
