/*
 * Brings stored plans and unsaved forms into one shape, so that both can be shown alike. Blank
 * benefits are replaced by the usual ones in either case.
 */
import { type ManageablePlan } from '@/core/api/records/plan';

import { amountToMinor, parseAmount, type PlanForm } from './planForm';
import { getPlanTierFallback, getPlanTierLabel, normalizeBenefits } from './planTexts';

/** A plan as players will read it, with its usage once it exists. */
export type PlanPreview = {
  plan?: ManageablePlan;
  name: string;
  badge: string;
  priceMinor: number;
  currencyCode?: string | null;
  sessionCount: number;
  benefits: string[];
};

export const previewOf = (plan: ManageablePlan): PlanPreview => ({
  plan,
  name: plan.name,
  badge: plan.is_active ? getPlanTierLabel(plan.plan_tier ?? getPlanTierFallback(plan)) : 'Inactive',
  priceMinor: plan.price_minor,
  currencyCode: plan.currency_code,
  sessionCount: plan.session_count,
  benefits: normalizeBenefits(plan.benefits ?? [], plan.session_count),
});

/**
 * Expects a form that has passed validatePlanForm, or the price and sessions may be NaN.
 * "1,500.50" becomes a priceMinor of 150050. There is no plan and no currency code yet.
 */
export const draftPreviewOf = ({ name, tier, price, sessions, benefits }: PlanForm): PlanPreview => ({
  name: name.trim(),
  badge: getPlanTierLabel(tier),
  priceMinor: amountToMinor(parseAmount(price)),
  sessionCount: Number(sessions),
  benefits: normalizeBenefits(benefits, Number(sessions)),
});
