import { View } from 'react-native';

import { ExperienceDetails, experienceIcon } from '@/coach-profile/shared/ExperienceDetails';
import { ProfileRow } from '@/coach-profile/shared/ProfileRow';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending } from '@/core/domain/coachExperience';

import { ANY_YEAR } from './experienceTexts';

/** The newest first; earlier clubs only while there is nothing better. */
export function ExperienceTimeline({ experiences, previous_clubs }: CoachProfile) {
  if (experiences.length === 0) {
    return <ProfileRow icon="office-building-outline" title="Previous coaching" subtitle={previous_clubs} />;
  }
  const sorted = [...experiences].sort((a, b) => compareExperiencesDescending(a, b, ANY_YEAR));
  return (
    <View>
      {sorted.map((experience, index) => (
        <ProfileRow
          key={experience.id}
          icon={experienceIcon(experience)}
          title={experience.title}
          subtitle={experience.organization}
          isLinked={index < sorted.length - 1}
        >
          <ExperienceDetails experience={experience} />
        </ProfileRow>
      ))}
    </View>
  );
}
