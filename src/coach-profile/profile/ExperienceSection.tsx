import { ExperienceDetails, experienceIcon } from '@/coach-profile/shared/ExperienceDetails';
import { ProfileRow } from '@/coach-profile/shared/ProfileRow';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { compareExperiencesDescending } from '@/core/domain/coachExperience';
import { RuledList } from '@/ui/card/RuledList';

type ExperienceSectionProps = { profile: Pick<CoachProfile, 'experiences' | 'previous_clubs' | 'achievements'> };

/** Where the coach has worked, the newest first. Profiles from before there were dates tell it in a text. */
export function ExperienceSection({ profile: { experiences, previous_clubs, achievements } }: ExperienceSectionProps) {
  if (experiences.length > 0) {
    return (
      <RuledList>
        {[...experiences].sort(compareExperiencesDescending).map((experience) => (
          <ProfileRow
            key={experience.id}
            icon={experienceIcon(experience)}
            title={experience.title}
            subtitle={experience.organization}
            editor={{ pathname: '/coach-experience-edit', params: { experienceId: experience.id } }}
          >
            <ExperienceDetails experience={experience} />
          </ProfileRow>
        ))}
      </RuledList>
    );
  }
  const [clubs, successes] = [previous_clubs, achievements].map((text) => text?.trim());
  if (clubs || successes) {
    return <ProfileRow icon="office-building-outline" title={clubs || 'Coaching history'} subtitle={successes} />;
  }
  return (
    <ProfileRow
      icon="office-building-outline"
      title="No coaching experience added yet"
      subtitle="Add an academy, club, team, or independent coaching role."
    />
  );
}
