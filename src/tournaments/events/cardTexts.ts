import { type ParticipationState, type Tournament } from '@/core/api/records/tournament';
import { lookUp } from '@/core/lookUp';
import { type PlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { formatInstant } from '@/tournaments/shared/tournamentTexts';
import { type IconName } from '@/ui/text/Icon';
import { type TextProps } from '@/ui/text/Text';

/** How the login takes part, with what this phone alone knows. */
export type Participation = ParticipationState | 'payment_taken';

const participations: Record<Participation, { label: string; action: string }> = {
  registered: { label: 'Registered', action: 'MY EVENT' },
  payment_due: { label: 'Payment Due', action: 'REVIEW ENTRY' },
  payment_taken: { label: 'Payment Taken', action: 'MY EVENT' },
  cash_approval_pending: { label: 'Cash Approval', action: 'CASH REQUEST' },
  in_progress: { label: 'In Progress', action: 'CONTINUE SETUP' },
};

/** A later backend may know more states, of which none is further than these. */
const textsOf = (state: Participation) => lookUp(participations, state) ?? participations.in_progress;

export const getParticipationLabel = (state: Participation) => textsOf(state).label;

export function getTournamentCardActionLabel(state: Participation | undefined, isRegistrationOpen: boolean) {
  if (state) return textsOf(state).action;
  return isRegistrationOpen ? 'REGISTER' : 'VIEW DETAILS';
}

type Timing = { label: string; color: NonNullable<TextProps['color']>; icon: IconName };

const formatTimestamp = (instant: string) => formatInstant(instant, 'MMM D, h:mm A');

/** What a player has to know of the time: how long there is left to enter, or why there is none. */
export function getTournamentTiming(
  { registration_opens_at: opensAt, registration_closes_at: closesAt }: Tournament,
  { id }: Pick<PlayerTournamentDisplayStatus, 'id'>,
  now: Date,
): Timing {
  switch (id) {
    case 'cancelled':
      return { label: 'Cancelled by the organizer', color: 'danger', icon: 'calendar-remove-outline' };
    case 'completed':
      return { label: 'Tournament completed', color: 'info', icon: 'check-circle-outline' };
    case 'in_progress':
      return { label: 'Tournament in progress', color: 'lime', icon: 'progress-clock' };
    case 'full':
      return { label: 'Registration is full', color: 'warning', icon: 'account-group-outline' };
    case 'registration_closed': {
      const label = closesAt ? `Registration closed ${formatTimestamp(closesAt)}` : 'Registration is closed';
      return { label, color: 'warning', icon: 'calendar-lock-outline' };
    }
    case 'registration_upcoming':
      if (opensAt) return { label: `Opens ${formatTimestamp(opensAt)}`, color: 'info', icon: 'calendar-clock-outline' };
      break;
    default:
  }
  return { ...deadline(closesAt, now), icon: 'timer-sand' };
}

const DAY = 86_400_000;

/** The last three days are a warning. */
function deadline(closesAt: string | null, now: Date): Omit<Timing, 'icon'> {
  if (!closesAt) return { label: 'Registration deadline: To be announced', color: 'textSoft' };
  const time = formatTimestamp(closesAt);
  const days = Math.ceil((Date.parse(closesAt) - now.getTime()) / DAY);
  if (days <= 0) return { label: `Registration closed ${time}`, color: 'danger' };
  if (days <= 1) return { label: `Closes today, ${time}`, color: 'warning' };
  if (days <= 3) return { label: `Closes in ${days} days`, color: 'warning' };
  return { label: `Register by ${time}`, color: 'textSoft' };
}
