import { type AcademyMembership } from '@/core/api/records/staff';
import { capitalize, joinTexts } from '@/core/format';

type Status = Pick<AcademyMembership, 'sport_type' | 'operational_status'> &
  Partial<Pick<AcademyMembership, 'onboarding_status'>>;

/** Where nothing is said of the application, nothing has been decided. */
const formatAcademyStatus = (status: Status['onboarding_status'] = 'pending_review') =>
  status === 'pending_review' ? 'Pending review' : capitalize(status);

const formatOperationalStatus = (status: Status['operational_status']) =>
  status === 'closing' || status === 'closed' ? capitalize(status) : 'Active';

/** "football · Approved". */
export const workspaceSummary = ({ sport_type, onboarding_status }: Status) =>
  joinTexts([sport_type, formatAcademyStatus(onboarding_status)], ' · ');

/** "football · Approved · Closing": says it, too, when an academy doesn't work as usual. */
export const fullWorkspaceSummary = (academy: Status) =>
  academy.operational_status === 'active'
    ? workspaceSummary(academy)
    : `${workspaceSummary(academy)} · ${formatOperationalStatus(academy.operational_status)}`;
