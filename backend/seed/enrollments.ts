/*
 * Holds the table of who bought which plan, and turns each row into an enrollment with its
 * payment. `sales` is put together when the module loads, from handwritten rows, the reviewers and
 * the children of the seeded families. seedEnrollments records one event for each sale, and
 * seedAttendance reads the same table to decide who trains. nameOf ties the two together: it names
 * the event and thereby fixes the enrollment's id.
 */
import { type PaymentProvider } from '@/core/api/records/payment';
import { adjustValidity, enroll, statusOf } from '@backend/domain/enrollments';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { batchId } from './batches';
import { children } from './families';
import { type Past } from './past';
import { planId } from './plans';
import { playerId } from './players';
import { daysSinceReview, reviews } from './ratings';

/** A plan that a player bought, or wants to. */
export type Sale = {
  player: string;
  academy: AcademyKey;
  plan: string;
  /**
   * The day of the purchase, from which seedAttendance also counts the plan's validity.
   */
  daysAgo: number;
  /** Where the player trains. */
  batch: string;
  provider?: PaymentProvider;
  /** Otherwise the payment sheet was closed, or the academy has yet to say whether it got the cash. */
  isPaid?: boolean;
};

const sold = (player: string, academy: AcademyKey, plan: string, daysAgo: number, batch: string): Sale => ({
  player,
  academy,
  plan,
  daysAgo,
  batch,
});

/** Nobody rates an academy without having trained there. */
const ofReviewers = reviews.flatMap(([academy, batch, rows]) =>
  rows.map(([player, , plan], index) => sold(player, academy, plan, daysSinceReview(index) + 25, batch)),
);

/**
 * Pairs of plan and batch at the large academy. The batch names must be among those that `hourly`
 * generates, or batchId leads to no record.
 */
const offers = [
  ['Football Month', 'Football group 1'],
  ['Nets and Matches', 'Cricket group 1'],
  ['Cricket for Beginners: Batting, Bowling and Fielding from the Start', 'Cricket group 2'],
  ['Track Basics', 'Athletics group 1'],
] as const;

/** A large academy, with lists of several pages. The newest ask to pay in cash. */
const ofFamilies = children.map((player, index): Sale => {
  const [plan, batch] = offers[index % offers.length]!;
  // Indexes 0 and 1 give sales 1 and 2 days old, which are unpaid and so in cash. Index 6 gives 7
  // days, paid in cash, and index 7 gives 8 days, paid with razorpay; index 31 starts again at 1.
  // seedFinance relies on finding both a paid and an unpaid cash payment.
  const daysAgo = 1 + (index % 31);
  const isPaid = daysAgo > 2;
  return {
    ...sold(player, 'deccan', plan, daysAgo, batch),
    provider: index % 6 && isPaid ? 'razorpay' : 'cash',
    isPaid,
  };
});

export const sales: Sale[] = [
  sold('Aarav Iyer', 'monsoon', 'Weekend 8', 120, 'Sunday match'),
  sold('Aarav Iyer', 'monsoon', 'Evening 12', 12, 'Under 12, evening'),
  sold('Rohan Kulkarni', 'redClay', 'First Serve 6', 70, 'Rain-tree doubles'),
  sold('Rohan Kulkarni', 'nightShuttle', 'Late Smash 10', 9, 'After-dinner smash'),
  { ...sold('Rohan Kulkarni', 'nightShuttle', 'Spin School', 2, 'Spin and serve'), isPaid: false },
  { ...sold('Rohan Kulkarni', 'sandline', 'Low Tide 8', 1, 'Low tide'), provider: 'cash', isPaid: false },
  sold('Neha Kapoor', 'nightShuttle', 'Late Smash 10', 15, 'After-dinner smash'),
  sold('Zara Kapoor', 'monsoon', 'Weekend 8', 11, 'Sunday match'),
  sold('Jacob Varghese', 'redClay', 'First Serve 6', 18, 'Rain-tree doubles'),
  ...['Imran Shaikh', 'Zoya Sheikh', 'Ishita Banerjee', 'Aditya Vaidya'].map((player) =>
    sold(player, 'monsoon', 'Evening 12', 20, 'Under 16, evening'),
  ),
  ...ofReviewers,
  ...ofFamilies,
];

/** The name under which its enrollment has its id. */
export const nameOf = ({ player, academy, plan, daysAgo }: Sale) =>
  `enrollment ${academy} ${player} ${plan} ${daysAgo}`;

export function seedEnrollments(state: State, { happened }: Past) {
  for (const sale of sales) {
    const { player, academy, plan, daysAgo, batch, provider = 'razorpay', isPaid = true } = sale;
    happened(daysAgo, '10:00', nameOf(sale), () => {
      // Has to come first: the first id made in an event is the one that seedId gives for the
      // event's name, and seedAttendance looks the enrollment up by it.
      const enrollment = enroll(state, playerId(player), planId(academy, plan));
      const payment = startPayment(state, { enrollment_id: enrollment.id }, provider);
      if (isPaid) capturePayment(state, payment);
      const { id, attendance_mode } = recordOf(state.batches, batchId(academy, batch));
      if (attendance_mode === 'assigned') enrollment.assigned_batch_id = id;
    });
  }

  // Reaches only enrollments made by then. The extra days bring no more visits, as seedAttendance
  // goes by the plan's own `validity_days`.
  happened(4, '18:00', 'a flooded turf', () => {
    for (const enrollment of state.enrollments) {
      if (enrollment.academy_id !== academyId('monsoon') || statusOf(state, enrollment) !== 'active') continue;
      adjustValidity(state, enrollment, { days_delta: 3, reason: 'The turf was under water for three days.' });
    }
  });
}
