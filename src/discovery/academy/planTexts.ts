/*
 * Turns a plan's tier and features into texts; without benefits, three general lines stand in for
 * them.
 */
import { type PlanView } from '@/core/domain/academyViews';
import { capitalize } from '@/core/format';

export const getTierLabel = (tier: PlanView['tier']) => capitalize(tier ?? '');

export const getPlanFeatures = ({ benefits, sessionCount, validity }: PlanView) =>
  benefits.length > 0
    ? benefits
    : [`${sessionCount} training sessions`, `${validity} validity`, 'Attendance and session tracking'];
