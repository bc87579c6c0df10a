import { View } from 'react-native';

import { type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending, formatExperiencePeriod } from '@/core/domain/coachExperience';
import { Text } from '@/ui/text/Text';

import { ANY_YEAR } from './experienceTexts';
import { ProfileDetail, ProfileRow } from './ProfileRow';

const icons = { independent: 'account-outline', organization: 'office-building-outline' } as const;

/** The newest first; earlier clubs only while there is nothing better. */
export function ExperienceTimeline({ experiences, previous_clubs }: CoachProfile) {
  if (experiences.length === 0) {
    return (
      <ProfileRow icon={icons.organization} title="Previous coaching">
        <Text look="cardText">{previous_clubs}</Text>
      </ProfileRow>
    );
  }
  const sorted = [...experiences].sort((a, b) => compareExperiencesDescending(a, b, ANY_YEAR));
  return (
    <View>
      {sorted.map((experience, index) => {
        const { experience_type, title, organization, location, description } = experience;
        const hasPeriod = experience.start_date || experience.end_date || experience.is_current;
        return (
          <ProfileRow key={index} icon={icons[experience_type]} title={title} isLinked={index < sorted.length - 1}>
            {organization && <Text look="cardText">{organization}</Text>}
            {hasPeriod && (
              <ProfileDetail icon="calendar-blank-outline">{formatExperiencePeriod(experience)}</ProfileDetail>
            )}
            {location && <ProfileDetail icon="map-marker-outline">{location}</ProfileDetail>}
            {description && <Text look="cardText">{description}</Text>}
          </ProfileRow>
        );
      })}
    </View>
  );
}
