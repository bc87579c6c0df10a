import { type SportId } from './academy';

export type PlanTier = 'standard' | 'pro' | 'elite' | 'monthly' | 'custom';

/** Training sessions in one sport, sold together. Other records call its id `plan_template_id`. */
export type Plan = {
  id: string;
  academy_id: string;
  name: string;
  sport_type: SportId;
  plan_tier: PlanTier | null;
  session_count: number;
  validity_days: number;
  price_minor: number;
  currency_code?: string | null;
  benefits: string[];
  /** On sale. */
  is_active: boolean;
  /** An active batch covers the plan. */
  has_batch_coverage: boolean;
};

/** A plan as the academy's staff see it. */
export type ManageablePlan = Plan & {
  /** The number of sessions and the validity may still change. */
  can_edit_entitlements: boolean;
  can_delete: boolean;
  enrollment_count: number;
  active_enrollment_count: number;
};

type PlanDetails = Pick<Plan, 'name' | 'sport_type' | 'price_minor' | 'plan_tier' | 'benefits'>;
type PlanEntitlements = Pick<Plan, 'session_count' | 'validity_days'>;

export type NewPlan = PlanDetails & PlanEntitlements;

/** New details, with the entitlements while these may change; or whether the plan is on sale, alone. */
export type PlanChanges = (PlanDetails & Partial<PlanEntitlements>) | Pick<Plan, 'is_active'>;
