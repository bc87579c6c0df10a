import { type AcademyDashboardStats, type ManageableAcademy } from '@/core/api/records/academy';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type AcademyFinanceReport } from '@/core/api/records/finance';
import { HeadingText } from '@/ui/text/HeadingText';

type ApprovedAcademyDashboardProps = {
  /** All 0 until they are there. */
  stats: AcademyDashboardStats;
  academyProfile?: ManageableAcademy;
  /** The active ones, 100 at most. */
  enrollments: Enrollment[];
  finance?: AcademyFinanceReport;
  canEditAcademyProfile: boolean;
  canManageStaff: boolean;
  canViewFinance: boolean;
};

/** For an owner or administrator of an academy. */
export const ApprovedAcademyDashboard = (_props: ApprovedAcademyDashboardProps) => <HeadingText>Dashboard</HeadingText>;
