import { type Enrollment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';
import { groupBy } from '@/core/domain/lists';
import { containsText } from '@/core/domain/recordTexts';
import { isAcademyVisible } from '@/enrollments/shared/enrollmentStatus';
import { type TagTone } from '@/ui/card/Tag';

export type PlayerType = 'all' | 'adult' | 'minor';

/** A player of the academy, with the one enrollment that tells how things stand. */
export type AcademyPlayerItem = {
  playerId: string;
  name: string;
  isMinor: boolean;
  profileImageUrl: string | null;
  primaryEnrollment: Enrollment;
};

/** In order of their names. Purchases that came to nothing, or not yet to anything, make nobody a player. */
export function buildPlayerItems(enrollments: Enrollment[]): AcademyPlayerItem[] {
  const groups = groupBy(enrollments.filter(isAcademyVisible), ({ player_id }) => player_id);
  const { compare } = new Intl.Collator();
  return Array.from(groups.values(), playerItem).sort((one, other) => compare(one.name, other.name));
}

function playerItem(enrollments: Enrollment[]): AcademyPlayerItem {
  const primaryEnrollment = enrollments.reduce((best, other) => (compareEnrollments(other, best) < 0 ? other : best));
  return {
    playerId: primaryEnrollment.player_id,
    name: primaryEnrollment.player_name,
    isMinor: primaryEnrollment.player_is_minor,
    profileImageUrl: primaryEnrollment.player_profile_image_url,
    primaryEnrollment,
  };
}

const ranks: string[] = ['active', 'completed', 'expired'];
const rankOf = ({ status }: Enrollment) => (ranks.includes(status) ? ranks.indexOf(status) : ranks.length);

/** What is in force comes first, then what ends last. */
function compareEnrollments(one: Enrollment, other: Enrollment) {
  const [end, otherEnd] = [one.end_date ?? '', other.end_date ?? ''];
  return rankOf(one) - rankOf(other) || (end === otherEnd ? 0 : end > otherEnd ? -1 : 1);
}

export const isActive = ({ primaryEnrollment }: AcademyPlayerItem) => primaryEnrollment.status === 'active';

export const findPlayers = (players: AcademyPlayerItem[], { search, type }: { search: string; type: PlayerType }) =>
  players.filter(
    ({ name, isMinor }) => containsText([name], search) && (type === 'all' || isMinor === (type === 'minor')),
  );

const isNearlyUsed = ({ status, remaining_sessions }: Enrollment) => status === 'active' && remaining_sessions <= 2;

/** Two sessions or a week before its end. It counts days of the calendar, of which a change of the clocks takes none. */
export function isEnrollmentExpiring(enrollment: Enrollment, today: string) {
  const { status, end_date } = enrollment;
  if (isNearlyUsed(enrollment)) return true;
  return status === 'active' && end_date != null && end_date >= today && end_date <= addDays(today, 7);
}

export const statusBadge = (enrollment: Enrollment, today: string): { label: string; tone: TagTone } => ({
  label: isEnrollmentExpiring(enrollment, today) ? 'Expiring soon' : enrollment.status.replaceAll('_', ' '),
  tone: isNearlyUsed(enrollment) ? 'warning' : 'neutral',
});

/** Who enrolled the player. */
export function sourceText({ isMinor, primaryEnrollment }: AcademyPlayerItem) {
  if (isMinor) return 'Guardian enrolled';
  return primaryEnrollment.enrollment_source === 'assisted' ? 'Academy assisted' : 'Self enrolled';
}
