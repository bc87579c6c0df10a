/*
 * Draws the period, the place and the description of a coach's role, leaving out those that are
 * empty, and picks an icon by the type of the role. The lines come in a fragment, so their spacing
 * is up to the parent.
 */
import { type CoachExperience } from '@/core/api/records/coachProfile';
import { formatExperiencePeriod } from '@/core/domain/coachExperience';
import { IconText } from '@/ui/text/IconText';
import { Text } from '@/ui/text/Text';

export const experienceIcon = ({ experience_type }: CoachExperience) =>
  experience_type === 'independent' ? 'account-outline' : 'office-building-outline';

/** When and where a coach has held a role, and what it was about. */
export function ExperienceDetails({ experience }: { experience: CoachExperience }) {
  // A current role gets its period line even when neither date is set.
  const { start_date, end_date, is_current, location, description } = experience;
  return (
    <>
      {(start_date || end_date || is_current) && (
        <IconText icon="calendar-blank-outline" look="caption">
          {formatExperiencePeriod(experience)}
        </IconText>
      )}
      {location && (
        <IconText icon="map-marker-outline" look="caption">
          {location}
        </IconText>
      )}
      {description && <Text look="cardText">{description}</Text>}
    </>
  );
}
