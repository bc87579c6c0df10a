/*
 * Keeps what is typed about a plan as text and turns it into numbers only when the plan is
 * checked, previewed or sent. planFormOf fills the form from a stored plan, and toNewPlan and
 * toPlanChanges lead back to what the backend gets. Neither of those two refuses bad text, so
 * validatePlanForm has to pass first. Prices are rupees in the form and minor units in a plan.
 */
import { type SportId } from '@/core/api/records/academy';
import { type ManageablePlan, type NewPlan, type PlanTier } from '@/core/api/records/plan';
import { toSportIds } from '@/core/domain/sports';

import { getPlanTierFallback, normalizeBenefits } from './planTexts';

export const levels = ['Beginner', 'Intermediate', 'Advanced', 'Elite', 'Open'] as const;

export type PlanForm = {
  name: string;
  sport: SportId;
  tier: PlanTier;
  /** Stays in the form. */
  level: (typeof levels)[number];
  sessions: string;
  validityDays: string;
  /** In rupees. */
  price: string;
  /** One for each line, empty ones too. */
  benefits: string[];
  /** The label of the template that filled the form, until something is changed by hand. */
  template: string | undefined;
};

/** What a plan has of it. */
export type PlanEntry = Omit<PlanForm, 'level'>;

type Details = Omit<PlanEntry, 'sport'>;

export const noDetails: Details = {
  name: '',
  tier: 'standard',
  sessions: '12',
  validityDays: '30',
  price: '',
  benefits: ['Access to elite courts', ''],
  template: undefined,
};

export type PlanQuickTemplate = {
  label: string;
  subtitle: string;
  details: Omit<Details, 'price' | 'template'>;
};

export const quickTemplates: PlanQuickTemplate[] = [
  {
    label: '12 Sessions',
    subtitle: 'Standard block',
    details: {
      name: 'Standard Plan',
      tier: 'standard',
      sessions: '12',
      validityDays: '30',
      benefits: ['Access to elite courts', ''],
    },
  },
  {
    label: '24 Sessions',
    subtitle: 'Pro block',
    details: {
      name: 'Pro Plan',
      tier: 'pro',
      sessions: '24',
      validityDays: '60',
      benefits: ['Advanced coaching access', ''],
    },
  },
  {
    label: 'Monthly',
    subtitle: 'Unlimited',
    details: {
      name: 'Monthly Plan',
      tier: 'monthly',
      sessions: '30',
      validityDays: '30',
      benefits: ['Unlimited monthly training', ''],
    },
  },
];

/**
 * The empty text stands for a blank name or benefit line, so neither counts as typed. The first
 * benefit of noDetails is found here too, through the first template.
 */
const templateWords = ['', ...quickTemplates.flatMap(({ details: { name, benefits } }) => [name, ...benefits])];

/** Whether a template would replace words that were typed. */
export const hasOwnWords = ({ name, benefits }: PlanForm) =>
  [name, ...benefits].some((text) => !templateWords.includes(text.trim()));

/**
 * A price_minor of 150050 becomes "1500.5". Named benefits get an empty line after them; where
 * there are none, the usual ones for the session count are filled in without it.
 */
export const planFormOf = (plan: ManageablePlan): PlanEntry => ({
  name: plan.name,
  sport: toSportIds(plan.sport_type)[0] ?? plan.sport_type,
  tier: plan.plan_tier ?? getPlanTierFallback(plan),
  sessions: String(plan.session_count),
  validityDays: String(plan.validity_days),
  price: String(plan.price_minor / 100),
  benefits: (plan.benefits ?? []).length > 0 ? [...plan.benefits, ''] : normalizeBenefits([], plan.session_count),
  template: undefined,
});

/** What may be lost when the form is left. */
export const enteredIn = ({ level: _level, template: _template, benefits, ...details }: PlanForm) => ({
  ...details,
  benefits: benefits.filter(Boolean),
});

/** "₹ 1,500.50" is 1500.5. What has no digit, or two points, is no amount. */
export function parseAmount(text: string) {
  // A minus sign goes as well, so "-5" is read as 5.
  const amount = text.replaceAll(/[^\d.]/g, '');
  // Number('') is 0, so without the digit test an empty price would pass as a free plan. A typed
  // "0" does pass.
  return /\d/.test(amount) ? Number(amount) : NaN;
}

/**
 * Rounding is needed because 19.99 * 100 gives 1998.9999999999998, which has to become 1999.
 */
export const amountToMinor = (rupees: number) => Math.round(rupees * 100);

export type PlanComplaints = Partial<Record<'name' | 'sessions' | 'validityDays' | 'price', string>>;

/**
 * An empty text counts as 0 and fails, as do "1.5" and "abc".
 */
const isCount = (text: string) => Number.isInteger(Number(text)) && Number(text) > 0;

/** What is wrong, field by field. Of a locked plan, the sessions and days aren't sent. */
export function validatePlanForm({ name, sessions, validityDays, price }: PlanForm, isLocked: boolean) {
  const complaints: PlanComplaints = {};
  if (!name.trim()) complaints.name = 'Plan name is required.';
  if (!isLocked && !isCount(sessions)) complaints.sessions = 'Choose a valid session count.';
  if (!isLocked && !isCount(validityDays)) complaints.validityDays = 'Enter validity in days.';
  if (!Number.isFinite(parseAmount(price))) complaints.price = 'Enter a valid rupee amount.';
  return complaints;
}

/**
 * The benefits are never sent empty: with only blank lines and 24 sessions, the usual ones of a
 * pro plan are sent.
 */
export const toNewPlan = ({ name, sport, tier, sessions, validityDays, price, benefits }: PlanEntry): NewPlan => ({
  name: name.trim(),
  sport_type: sport,
  price_minor: amountToMinor(parseAmount(price)),
  plan_tier: tier,
  benefits: normalizeBenefits(benefits, Number(sessions)),
  session_count: Number(sessions),
  validity_days: Number(validityDays),
});

/**
 * For a locked plan both counts are left out altogether, not sent with their old values.
 */
export function toPlanChanges(form: PlanEntry, isLocked: boolean) {
  const { session_count, validity_days, ...details } = toNewPlan(form);
  return isLocked ? details : { ...details, session_count, validity_days };
}
