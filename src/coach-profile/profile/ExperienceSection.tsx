import { ExperienceDetails, experienceIcon } from '@/coach-profile/shared/ExperienceDetails';
import { type CoachExperience, type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending } from '@/core/domain/coachExperience';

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

const ExperienceItem = ({ experience, isFirst }: { experience: CoachExperience; isFirst: boolean }) => (
  <ProfileEntry
    icon={experienceIcon(experience)}
    title={experience.title}
    subtitle={experience.organization}
    editor={{ pathname: '/coach-experience-edit', params: { experienceId: experience.id } }}
    isDivided={!isFirst}
  >
    <ExperienceDetails experience={experience} />
  </ProfileEntry>
);
