import { type AcademyRecord } from '@backend/records/academies';
import { Refusal } from '@backend/refusal';

/** Whether players can find the academy, and buy its plans. */
export const isOpenToPlayers = ({ onboarding_status, operational_status }: AcademyRecord) =>
  onboarding_status === 'approved' && operational_status === 'active';

/**
 * An academy that closes brings to an end what it has begun, and begins nothing else. Anyone can apply for an academy:
 * until it is approved, it has nothing to offer to others.
 */
export function checkTakesNew({ name, onboarding_status, operational_status }: AcademyRecord) {
  if (operational_status !== 'active') throw new Refusal(409, `${name} is closing, and begins nothing new.`);
  if (onboarding_status !== 'approved') throw new Refusal(409, `${name} is not approved at the moment.`);
}
