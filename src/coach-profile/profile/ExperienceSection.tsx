import { StyleSheet, View } from 'react-native';

import { type CoachExperience, type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending, formatExperiencePeriod } from '@/core/domain/coachExperience';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { ProfileEntry } from './ProfileEntry';

type ExperienceSectionProps = { profile: Pick<CoachProfile, 'experiences' | 'previous_clubs' | 'achievements'> };

/** Where the coach has worked, the newest first. Profiles from before there were dates tell it in a text. */
export function ExperienceSection({ profile: { experiences, previous_clubs, achievements } }: ExperienceSectionProps) {
  if (experiences.length > 0) {
    return [...experiences]
      .sort(compareExperiencesDescending)
      .map((experience, index) => <ExperienceItem key={experience.id} experience={experience} isFirst={index === 0} />);
  }
  const [clubs, successes] = [previous_clubs, achievements].map((text) => text?.trim());
  if (clubs || successes) {
    return <ProfileEntry icon="office-building-outline" title={clubs || 'Coaching history'} subtitle={successes} />;
  }
  return (
    <ProfileEntry
      icon="office-building-outline"
      title="No coaching experience added yet"
      subtitle="Add an academy, club, team, or independent coaching role."
    />
  );
}

function ExperienceItem({ experience, isFirst }: { experience: CoachExperience; isFirst: boolean }) {
  const { id, experience_type, title, organization, start_date, end_date, is_current, location, description } =
    experience;
  return (
    <ProfileEntry
      icon={experience_type === 'independent' ? 'account-outline' : 'office-building-outline'}
      title={title}
      subtitle={organization}
      editor={{ pathname: '/coach-experience-edit', params: { experienceId: id } }}
      isDivided={!isFirst}
    >
      {(start_date || end_date || is_current) && <Text look="caption">{formatExperiencePeriod(experience)}</Text>}
      {location && (
        <View style={styles.place}>
          <Icon name="map-marker-outline" size={16} color={colors.muted} />
          <Text look="caption" style={styles.location}>
            {location}
          </Text>
        </View>
      )}
      {description && <Text look="cardText">{description}</Text>}
    </ProfileEntry>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  location: { flex: 1 },
});
