import { isChosen, type MonthYear, monthText, parseMonthYear } from '@/coach-profile/shared/months';
import { type CoachExperience } from '@/core/api/records/coachProfile';
import { parseExperienceMonth } from '@/core/domain/coachExperience';
import { textOrNull } from '@/core/format';

export type ExperienceForm = {
  type: CoachExperience['experience_type'];
  title: string;
  /** Where the coach works, or the brand of one who works alone. */
  organization: string;
  location: string;
  start: MonthYear;
  /** Not chosen while it lasts. */
  end: MonthYear;
  isCurrent: boolean;
  highlights: string;
};

/** Stored for an independent coach without a brand. */
const NO_BRAND = 'Independent Coaching';

export function experienceFormOf(experience?: CoachExperience): ExperienceForm {
  const type = experience?.experience_type === 'independent' ? 'independent' : 'organization';
  const organization = experience?.organization ?? '';
  return {
    type,
    title: experience?.title ?? '',
    organization: type === 'independent' && organization === NO_BRAND ? '' : organization,
    location: experience?.location ?? '',
    start: parseMonthYear(experience?.start_date),
    end: parseMonthYear(experience?.end_date),
    isCurrent: experience?.is_current ?? false,
    highlights: experience?.description ?? '',
  };
}

export function experienceComplaint({ type, title, organization, start, end, isCurrent }: ExperienceForm) {
  if (!title.trim()) return 'Enter your role or coaching title.';
  if (type === 'organization' && !organization.trim()) return 'Enter the academy, club, or team name.';
  if (!isChosen(start)) return 'Select the start month and year.';
  if (isCurrent) return undefined;
  if (!isChosen(end)) return 'Select the end month and year.';
  return monthNumber(end) < monthNumber(start) ? 'End date cannot be before the start date.' : undefined;
}

const monthNumber = (date: MonthYear) => parseExperienceMonth(monthText(date))!;

export const experienceDetails = (form: ExperienceForm): Omit<CoachExperience, 'id'> => ({
  experience_type: form.type,
  title: form.title.trim(),
  organization: textOrNull(form.organization),
  location: textOrNull(form.location),
  start_date: monthText(form.start),
  end_date: form.isCurrent ? null : monthText(form.end),
  is_current: form.isCurrent,
  description: textOrNull(form.highlights),
});
