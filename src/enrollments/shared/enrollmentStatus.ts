import { type Enrollment, type EnrollmentStatus } from '@/core/api/records/enrollment';

const purchases: EnrollmentStatus[] = ['pending_payment', 'pending_cash_approval', 'cancelled'];

/** Whether it ever was a plan of the academy's, and not just a purchase that came to nothing, or not yet to anything. */
export const isAcademyVisible = ({ status }: Pick<Enrollment, 'status'>) => !purchases.includes(status);

/** Whether its validity can be moved by itself. */
export const isAdjustable = ({ status, remaining_sessions }: Pick<Enrollment, 'status' | 'remaining_sessions'>) =>
  (status === 'active' || status === 'expired') && remaining_sessions > 0;
