import { authApi } from '@/core/api/authApi';
import { operationsApi } from '@/core/api/operationsApi';
import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type AcademyFinanceReport } from '@/core/api/records/finance';
import { reportApi } from '@/core/api/reportApi';
import { todayIso } from '@/core/calendar';

/** What an academy's staff read of it on their home. */
export type AcademyFigures = {
  batches: Batch[];
  /** The newest 100 of the active ones. */
  enrollments: Enrollment[];
  /** The scheduled ones, past dates included. */
  sessions: TrainingSession[];
  stats: AcademyDashboardStats;
  /** None for who may not see it. */
  finance?: AcademyFinanceReport;
};

const noStats: AcademyDashboardStats = {
  plans: 0,
  staff: 0,
  tournaments: 0,
  announcements: 0,
  present_today: 0,
  pending_corrections: 0,
  expiring_plans: 0,
  tournament_entries: 0,
  open_tournaments: 0,
  pending_invites: 0,
};

export const noFigures: AcademyFigures = { batches: [], enrollments: [], sessions: [], stats: noStats };

export type Viewer = { isManager: boolean; canViewFinance: boolean };

/** Managers see the whole academy, and coaches their own batches. The home does without the stats and the finances. */
export async function loadAcademyFigures(
  academyId: string,
  accessToken: string,
  { isManager, canViewFinance }: Viewer,
): Promise<AcademyFigures> {
  const stats = reportApi.getAcademyDashboardStats(academyId, accessToken, todayIso()).catch(() => noStats);
  const finance = canViewFinance
    ? reportApi.getAcademyFinance(academyId, accessToken, { page_size: 1 }).catch(() => undefined)
    : undefined;
  const batches = operationsApi.listBatches(academyId, accessToken);
  const enrollments = operationsApi.listEnrollments(academyId, accessToken, { status: 'active' });
  const sessions = operationsApi.listSessions(academyId, accessToken, { status: 'scheduled' });
  const coach = isManager ? undefined : authApi.me(accessToken);
  // Of several failures, the first in this order is told.
  await Promise.allSettled([batches, enrollments, sessions, ...(coach ? [coach] : [])]);
  const figures = { batches: await batches, enrollments: await enrollments, sessions: await sessions };
  const coachId = (await coach)?.user_id;
  return { ...(coachId ? ofCoach(figures, coachId) : figures), stats: await stats, finance: await finance };
}

function ofCoach<Work extends Pick<AcademyFigures, 'batches' | 'sessions'>>(work: Work, coachId: string): Work {
  const batches = work.batches.filter(({ coach_user_id }) => coach_user_id === coachId);
  const ids = new Set(batches.map(({ id }) => id));
  return { ...work, batches, sessions: work.sessions.filter(({ batch_id }) => ids.has(batch_id)) };
}
