import { type Academy } from '@/core/api/records/academy';
import { academyFromApi, type AcademyView, NO_CITY, NO_VENUE } from '@/core/domain/academyViews';
import { positionOf } from '@/core/domain/positionOf';
import { compareNames } from '@/core/domain/recordTexts';
import { type Position } from '@/platform/location';

const EARTH_DIAMETER = 12_742;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** In kilometres, over the earth's surface. */
export function haversineDistanceKm(from: Position, to: Position) {
  const height = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
  const width = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  const a = height + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * width;
  return EARTH_DIAMETER * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

function getAcademyDistanceKm({ primary_branch }: Academy, position?: Position) {
  const place = positionOf(primary_branch);
  return position && place && haversineDistanceKm(position, place);
}

/** The nearest first; those whose place isn't known follow, the best rated first. */
const compareAcademiesForHome = (position?: Position) => (a: Academy, b: Academy) => {
  const [distanceA = Infinity, distanceB = Infinity] = [a, b].map((academy) => getAcademyDistanceKm(academy, position));
  if (distanceA !== distanceB) return distanceA - distanceB;
  return (
    (b.average_rating ?? -1) - (a.average_rating ?? -1) ||
    b.review_count - a.review_count ||
    compareNames(a.name, b.name)
  );
};

export function formatDistance(km: number) {
  if (km < 1) return `${Math.max(50, Math.round((km * 1000) / 50) * 50)} m away`;
  return `${km < 10 ? km.toFixed(1) : Math.round(km)} km away`;
}

const SHOWN = 6;

export const homeAcademyViews = (academies: Academy[], position?: Position): AcademyView[] =>
  [...academies]
    .sort(compareAcademiesForHome(position))
    .slice(0, SHOWN)
    .map((academy) => {
      const distance = getAcademyDistanceKm(academy, position);
      return { ...academyFromApi(academy), proximity: distance === undefined ? undefined : formatDistance(distance) };
    });

/** How far the academy is, else its venue, else its city. */
export function getAcademyVenueLabel({ proximity, distance, city }: AcademyView) {
  if (proximity) return proximity;
  if (distance && distance !== NO_VENUE) return distance;
  return city && city !== NO_CITY ? city : undefined;
}

export const getAcademyCityLine = ({ city }: AcademyView) =>
  city && city !== NO_CITY ? `${city} training hub` : 'Venue details coming soon';
