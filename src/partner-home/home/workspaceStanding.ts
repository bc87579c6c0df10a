import { type AcademyOnboardingStatus } from '@/core/api/records/academy';

type Standing = { label: string; tone: 'accent' | 'warning' | 'danger'; color: 'lime' | 'warning' | 'danger' };

const waiting: Standing = { label: 'Pending review', tone: 'warning', color: 'warning' };
const standings: Partial<Record<AcademyOnboardingStatus, Standing>> = {
  approved: { label: 'Approved', tone: 'accent', color: 'lime' },
  rejected: { label: 'Needs update', tone: 'danger', color: 'danger' },
  suspended: { label: 'Suspended', tone: 'danger', color: 'danger' },
};

/** How an academy's application stands, and the tone in which that is said. */
export const standingOf = (status?: AcademyOnboardingStatus) => (status && standings[status]) ?? waiting;
