import { StyleSheet, View } from 'react-native';

import { type CoachExperience } from '@/core/api/records/coachProfile';
import { formatExperiencePeriod } from '@/core/domain/coachExperience';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export const experienceIcon = ({ experience_type }: CoachExperience) =>
  experience_type === 'independent' ? 'account-outline' : 'office-building-outline';

/** When and where a coach has held a role, and what it was about. */
export function ExperienceDetails({ experience }: { experience: CoachExperience }) {
  const { start_date, end_date, is_current, location, description } = experience;
  return (
    <>
      {(start_date || end_date || is_current) && (
        <Detail icon="calendar-blank-outline">{formatExperiencePeriod(experience)}</Detail>
      )}
      {location && <Detail icon="map-marker-outline">{location}</Detail>}
      {description && <Text look="cardText">{description}</Text>}
    </>
  );
}

const Detail = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.detail}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text look="caption" style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  text: { flex: 1 },
});
