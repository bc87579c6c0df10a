import { type ManageableTournament } from '@/core/api/records/tournament';
import { toIsoDate } from '@/core/calendar';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { lookUp } from '@/core/lookUp';

const statuses = {
  draft: { id: 'draft', label: 'Draft', tone: 'muted' },
  completed: { id: 'completed', label: 'Completed', tone: 'muted' },
  cancelled: { id: 'registration_closed', label: 'Cancelled', tone: 'danger' },
  closed: { id: 'registration_closed', label: 'Registration Closed', tone: 'muted' },
  published: { id: 'registration_open', label: 'Registration Open', tone: 'success' },
} as const;

/** How a tournament stands on its organiser's list. */
export type TournamentUiStatus = (typeof statuses)[keyof typeof statuses];

type Timed = Pick<ManageableTournament, 'status' | 'registration_closes_at' | 'end_date'>;

export function getTournamentUiStatus(tournament: Timed, now: Date): TournamentUiStatus {
  const status = lookUp(statuses, tournament.status) ?? statuses.published;
  // A text that is no date closes nothing.
  const hasClosed = Date.parse(tournament.registration_closes_at ?? tournament.end_date) < now.getTime();
  return status === statuses.published && hasClosed ? statuses.closed : status;
}

/** Each day may be the same as the one before it. */
const isInOrder = (days: string[]) => days.every((day, index) => index === 0 || days[index - 1]! <= day);

const isFilled = (value: unknown) => typeof value === 'string' && value.trim() !== '';

/** What a draft still lacks before players may see it, the first thing first. */
const requirements: { isMet: (draft: ManageableTournament, now: Date) => boolean; label: string; message: string }[] = [
  {
    isMet: ({ cover_image_url }) => Boolean(cover_image_url),
    label: 'Cover image needed',
    message: 'Add a cover image before publishing this tournament.',
  },
  {
    isMet: ({ venue, venue_details_json }) => isFilled(venue) && isFilled(venue_details_json?.full_address),
    label: 'Venue details needed',
    message: 'Add the venue name and full address before publishing this tournament.',
  },
  {
    isMet: ({ capacity, registration_opens_at, registration_closes_at }) =>
      (capacity ?? 0) >= 2 && Boolean(registration_opens_at && registration_closes_at),
    label: 'Registration setup needed',
    message: 'Complete the registration dates and maximum entries before publishing this tournament.',
  },
  {
    isMet: ({ registration_closes_at, start_date }, now) =>
      Date.parse(registration_closes_at!) > now.getTime() && start_date > toIsoDate(now),
    label: 'Deadline has passed',
    message: 'The registration deadline has passed. Set new dates before publishing this tournament.',
  },
  {
    isMet: ({ registration_opens_at, registration_closes_at, start_date, end_date }) => {
      const days = [toIsoDate(new Date(registration_opens_at!)), toIsoDate(new Date(registration_closes_at!))];
      return isInOrder([...days, start_date, end_date]);
    },
    label: 'Dates out of order',
    message: 'The dates are out of order: registration comes first, then play. Correct them before publishing.',
  },
  {
    isMet: ({ venue_details_json }) => {
      const phone: unknown = venue_details_json?.phone;
      return typeof phone === 'string' && normalizeIndianMobile(phone) !== undefined;
    },
    label: 'Organizer contact needed',
    message: 'Add a valid organizer mobile number before publishing this tournament.',
  },
];

export const getTournamentDraftSetupIssue = (draft: ManageableTournament, now: Date) =>
  draft.status === 'draft' ? requirements.find(({ isMet }) => !isMet(draft, now)) : undefined;
