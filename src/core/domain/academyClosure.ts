import { type Academy } from '@/core/api/records/academy';

/** Why nobody can buy anything of an academy any more. What is paid for stays. */
export function getAcademyClosure({ name, operational_status }: Academy) {
  if (operational_status === 'closing') return `${name} is closing, and takes no new payments.`;
  return operational_status === 'closed' ? `${name} has closed.` : undefined;
}
