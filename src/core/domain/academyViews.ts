import { type Academy } from '@/core/api/records/academy';
import { type Plan } from '@/core/api/records/plan';
import { resolveMediaUrl } from '@/core/config';
import { formatMoney } from '@/core/format';

import { parseAcademyDescription } from './academyDescription';
import { sportLabel } from './sports';

/** An academy as players read it. */
export type AcademyView = {
  id: string;
  name: string;
  sport: string;
  city: string;
  /** The venue's name, which stands where a distance would. */
  distance: string;
  /** How far it is from the user, where a screen knows that. */
  proximity?: string;
  rating: string;
  live: boolean;
  imageUrl?: string;
  /** The academy's own words, if it has any. */
  description: string;
  highlights: string[];
};

/** What a view says where the academy has none. */
export const NO_CITY = 'Location unavailable';
export const NO_VENUE = 'Academy venue';
export const NEARBY = 'Nearby';
export const NO_RATING = '-';

/** The academy in which somebody works, also before its name is known. */
export const academyLabel = (name: string | null | undefined) => name?.trim() || 'Kevrando Academy';

/** Every academy has them. */
const highlights = ['Approved academy', 'Online plan booking', 'Session tracking enabled'];

export const academyFromApi = (academy: Academy): AcademyView => ({
  id: academy.id,
  name: academy.name,
  sport: sportLabel(academy.sport_type),
  city: academy.primary_branch?.city ?? NO_CITY,
  distance: academy.primary_branch?.name ?? NO_VENUE,
  rating: ratingText(academy),
  live: academy.onboarding_status === 'approved',
  imageUrl: resolveMediaUrl(academy.background_image_url),
  description: parseAcademyDescription(academy.description, '').description,
  highlights,
});

/** What stands in the academy's place until it is loaded. */
const academyPlaceholder = (id: string): AcademyView => ({
  id,
  name: 'Kevrando academy',
  sport: 'Academy',
  city: 'Kevrando network',
  distance: NEARBY,
  rating: NO_RATING,
  live: false,
  description: '',
  highlights,
});

export const academyViewOf = (academy: Academy | undefined, id: string) =>
  academy ? academyFromApi(academy) : academyPlaceholder(id);

/** The picture behind the academy's name, else the one of the academy itself. */
export const academyPictureUrl = ({ background_image_url, profile_image_url }: Academy) =>
  resolveMediaUrl(background_image_url || profile_image_url);

const ratingText = ({ average_rating, review_count }: Academy) =>
  average_rating == null || review_count <= 0 ? NO_RATING : `${average_rating.toFixed(1)} (${review_count})`;

/** A plan as players read it. */
export type PlanView = ReturnType<typeof planFromApi>;

export const planFromApi = (plan: Plan) => ({
  id: plan.id,
  academyId: plan.academy_id,
  name: plan.name,
  sport: sportLabel(plan.sport_type),
  sessionCount: plan.session_count,
  price: formatMoney(plan.price_minor, plan.currency_code),
  validity: `${plan.validity_days} days`,
  tier: plan.plan_tier,
  benefits: [...plan.benefits],
  isActive: plan.is_active,
  hasBatchCoverage: plan.has_batch_coverage,
});
