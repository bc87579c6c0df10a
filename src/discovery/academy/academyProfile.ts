import { allowsRating, enrollmentsOf } from '@/checkout/shared/playerHistory';
import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { type AcademyView, NEARBY, NO_CITY, NO_VENUE, type PlanView } from '@/core/domain/academyViews';
import { sportKey, sports, sportsMatch, splitSports } from '@/core/domain/sports';
import { countText } from '@/core/format';

/** The chosen sport as it came, while the academy offers it; else the academy's first. */
export const selectSport = (offered: string[], chosen?: string) =>
  chosen && offered.some((sport) => sportKey(sport) === sportKey(chosen)) ? chosen : offered[0];

/** The academy's own words, without what the rest of the screen says already. */
export function getPublicAcademyDescription({ name, description }: AcademyView, offered: string) {
  const lines = description
    .split('\n')
    .filter((line) => line && !isSportListLine(line) && line.toLowerCase() !== offered.toLowerCase());
  return (
    lines.join('\n') ||
    `${name} offers ${offered.toLowerCase()} training with Kevrando plan booking and session tracking.`
  );
}

const sportNames: string[] = sports.map(({ name }) => name.toLowerCase());

function isSportListLine(line: string) {
  const pieces = splitSports(line.toLowerCase());
  return pieces.length > 0 && pieces.every((piece) => sportNames.includes(piece));
}

export function getAcademyVenueLabel({ distance, city }: AcademyView) {
  const unknown = ['', NEARBY, NO_CITY, NO_VENUE];
  const known = [distance, city].map((place) => place.trim()).filter((place) => !unknown.includes(place));
  return [...new Set(known)].join(', ') || NO_CITY;
}

export const heroLocation = ({ distance, city }: AcademyView) => (city === NO_CITY ? distance : `${distance}, ${city}`);

export const formatPlanCount = (count: number) => (count === 0 ? 'No active plans' : countText(count, 'active plan'));

/** The purchase that entitles the player to rate the academy. */
export const findReviewableEnrollment = (history: PlayerHistory | undefined, academyId: string) =>
  history &&
  enrollmentsOf(history).find((enrollment) => enrollment.academy_id === academyId && allowsRating(enrollment));

/** A plan may be for several sports. Without a selected one, all plans count. */
export const planHasSport = ({ sport }: PlanView, selected: string | undefined) =>
  !selected || sportsMatch(sport, selected);
