import { type PlanView } from '@/core/domain/academyViews';

export const getTierLabel = (tier: PlanView['tier']) => (tier ? tier.slice(0, 1).toUpperCase() + tier.slice(1) : '');

export const getPlanFeatures = ({ benefits, sessionCount, validity }: PlanView) =>
  benefits.length > 0
    ? benefits
    : [`${sessionCount} training sessions`, `${validity} validity`, 'Attendance and session tracking'];
