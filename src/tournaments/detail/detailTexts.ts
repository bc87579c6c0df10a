import { type Tournament } from '@/core/api/records/tournament';
import { formatDate } from '@/core/calendar';
import { formatPrice, titleCase } from '@/core/format';
import { getSportIcon } from '@/tournaments/shared/getSportIcon';
import { squadLimitsOf } from '@/tournaments/shared/roster';
import { formatInstant } from '@/tournaments/shared/tournamentTexts';
import { type IconName } from '@/ui/text/Icon';

/** A value of an organiser's settings, which may be anything. */
const objectText = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

type DetailCard = { label: string; value: string; icon: IconName };

export const buildDetailCards = (tournament: Tournament): DetailCard[] => [
  {
    label: 'GAME FORMAT',
    value: titleCase(tournament.tournament_type),
    icon: getSportIcon(tournament.sport_type),
  },
  { label: 'FORMAT', value: titleCase(tournament.format), icon: 'account-group-outline' },
  { label: 'AGE', value: tournament.age_category.trim() || 'Open', icon: 'cake-variant-outline' },
  { label: 'GENDER', value: titleCase(tournament.gender_category || 'open'), icon: 'human-male-female' },
];

export const getDescription = ({ description }: Tournament) =>
  description?.trim() ||
  'Prepare for a competitive tournament experience with verified Kevrando player registration, clear eligibility, and structured match flow.';

/** When registration closes, else the days of play, which a draft may not have yet. */
export function getDeadline({ registration_closes_at: closesAt, start_date, end_date }: Tournament) {
  if (closesAt) return formatInstant(closesAt, 'MMMM D, YYYY, h:mm A');
  const days = [start_date, end_date].flatMap((day) => (day ? formatDate(day, 'MMM D, YYYY') : []));
  return days.join(' - ') || 'To be announced';
}

/** "₹500.00" */
export function getEntryFee({ registration_fee_minor: fee, currency_code }: Tournament) {
  const isRupees = (currency_code || 'INR') === 'INR';
  return fee === 0 ? 'Free' : formatPrice(fee, currency_code, isRupees ? 'always' : 'needed');
}

export function getEligibilityText(tournament: Tournament) {
  const summary = objectText(tournament.eligibility_rules_json?.summary);
  if (summary) return summary;
  const { least, most } = squadLimitsOf(tournament);
  return most > 1
    ? `Requires ${least}-${most} confirmed Kevrando player profiles per entry.`
    : 'Requires one active Kevrando player profile that matches the tournament eligibility.';
}

export const getRules = ({ scoring_rules_json: rules, format, substitute_limit }: Tournament) => [
  objectText(rules?.summary) ?? `Tournament format follows ${titleCase(format)} rules.`,
  'Players must check in 30 minutes before the scheduled match time.',
  'Only confirmed Kevrando player profiles can participate.',
  substituteRule(substitute_limit ?? 0),
];

function substituteRule(count: number) {
  if (count < 1) return 'Substitutes are not allowed for this tournament type.';
  return count === 1 ? '1 substitute is allowed per entry.' : `${count} substitutes are allowed per entry.`;
}

/** None without a phone. */
export function getOrganizerContact({ venue_details_json: details }: Tournament) {
  const phone = objectText(details?.phone);
  return phone ? { phone, name: objectText(details?.organizer_name) } : undefined;
}
