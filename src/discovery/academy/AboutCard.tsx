/*
 * Shows an academy's public description above four rows of facts, with the wording for venue and
 * plans left to the helpers of the academy profile.
 */
import { type AcademyView, NO_RATING } from '@/core/domain/academyViews';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { BodyText } from '@/ui/text/BodyText';

import { formatPlanCount, getAcademyVenueLabel, getPublicAcademyDescription } from './academyProfile';

/**
 * `sports` is one finished text, used in the description and in its own row.
 */
type AboutCardProps = { academy: AcademyView; sports: string; planCount: number };

/**
 * `NO_RATING` marks an academy without a rating and must not appear as a value, so words replace
 * it.
 */
export const AboutCard = ({ academy, sports, planCount }: AboutCardProps) => (
  <SectionCard icon="information-outline" title="About">
    <BodyText>{getPublicAcademyDescription(academy, sports)}</BodyText>
    <InfoList>
      <InfoRow label="Sports" value={sports} />
      <InfoRow label="Venue" value={getAcademyVenueLabel(academy)} />
      <InfoRow label="Active plans" value={formatPlanCount(planCount)} />
      <InfoRow label="Player rating" value={academy.rating === NO_RATING ? 'No reviews yet' : academy.rating} />
    </InfoList>
  </SectionCard>
);
