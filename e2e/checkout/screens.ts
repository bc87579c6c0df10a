import { playerId } from '@backend/seed/players';
import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = ({ academies, enrollments, payments, plans, players }) => {
  const of = ({ academy_id, id }: (typeof plans)[number]) => `academyId=${academy_id}&planId=${id}`;
  const planAt = (academy: number) => of(plans.find(({ academy_id }) => academy_id === academies[academy]?.id)!);
  const planOf = (name: string) => {
    const { id } = players.find(({ full_name }) => full_name.includes(name))!;
    return `enrollmentId=${enrollments.findLast(({ player_id }) => player_id === id)!.id}`;
  };
  /** Paid, not paid, and to be paid in cash. */
  const results = payments
    .filter(({ player_id }) => player_id === playerId('Rohan Kulkarni'))
    .map(({ id }) => `/enrollment-success?paymentId=${id}`);
  return {
    guardian: [
      '/my-plan > Filter plans by sport',
      `/plan-details?${planOf('Aarav Iyer')} > Plan options`,
      `/history?${planOf('Aarav Iyer')}`,
      `/review-plan?${planAt(0)}`,
      // No batch trains for it yet.
      `/review-plan?${of(plans.find(({ name }) => name.includes('Sunday Maidan'))!)}`,
      `/checkout?${planAt(0)}`,
      `/checkout?${planAt(1)}`,
    ],
    // She may choose for whom.
    mother: [`/checkout?${planAt(0)}`],
    player: [
      '/my-plan',
      '/my-plan > Pending',
      `/plan-details?${planOf('Rohan Kulkarni')}`,
      `/history?${planOf('Rohan Kulkarni')}`,
      ...results,
    ],
  };
};
