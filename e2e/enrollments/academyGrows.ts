import { enroll } from '@backend/domain/enrollments';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { planId } from '@backend/seed/plans';
import { actingFor, addPlayer, playerId } from '@backend/seed/players';
import { type State } from '@backend/state';

/** So many more grown-ups buy a plan at the academy: "Runner 001" first. */
export function academyGrows(state: State, count: number) {
  const { id } = actingFor(state, 'Aarav Iyer');
  for (let number = 1; number <= count; number += 1) {
    const name = `Runner ${String(number).padStart(3, '0')}`;
    addPlayer(state, name, 'female', '1990-05-05', { guardian_ids: [id] });
    const enrollment = enroll(state, playerId(name), planId('monsoon', 'Weekend 8'));
    capturePayment(state, startPayment(state, { enrollment_id: enrollment.id }, 'razorpay'));
  }
}
