import { View } from 'react-native';

import { ExperienceDetails, experienceIcon } from '@/coach-profile/shared/ExperienceDetails';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending } from '@/core/domain/coachExperience';
import { Text } from '@/ui/text/Text';

import { ANY_YEAR } from './experienceTexts';
import { ProfileRow } from './ProfileRow';

/** The newest first; earlier clubs only while there is nothing better. */
export function ExperienceTimeline({ experiences, previous_clubs }: CoachProfile) {
  if (experiences.length === 0) {
    return (
      <ProfileRow icon="office-building-outline" title="Previous coaching">
        <Text look="cardText">{previous_clubs}</Text>
      </ProfileRow>
    );
  }
  const sorted = [...experiences].sort((a, b) => compareExperiencesDescending(a, b, ANY_YEAR));
  return (
    <View>
      {sorted.map((experience, index) => (
        <ProfileRow
          key={experience.id}
          icon={experienceIcon(experience)}
          title={experience.title}
          isLinked={index < sorted.length - 1}
        >
          {experience.organization && <Text look="cardText">{experience.organization}</Text>}
          <ExperienceDetails experience={experience} />
        </ProfileRow>
      ))}
    </View>
  );
}
