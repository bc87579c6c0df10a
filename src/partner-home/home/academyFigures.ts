import { authApi } from '@/core/api/authApi';
import { operationsApi } from '@/core/api/operationsApi';
import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type Page } from '@/core/api/records/page';
import { reportApi } from '@/core/api/reportApi';
import { type Earnings } from '@/partner-home/dashboards/managerOverview';

/** What an academy's staff read of it on their home. */
type AcademyFigures = {
  /** None for managers, whose home shows the whole academy's figures in their place; so with the sessions. */
  batches: Batch[];
  /** The active ones; in a very large academy the newest, and how many there are. */
  enrollments?: Page<Enrollment>;
  /** The scheduled ones, past dates included. */
  sessions: TrainingSession[];
  /** Missing when they could not be loaded. */
  stats?: AcademyDashboardStats;
  /** Missing, too, for who may not see them. */
  earnings?: Earnings;
};

/** Until they are there. */
export const noFigures: AcademyFigures = { batches: [], sessions: [] };

type Viewer = {
  isManager: boolean;
  canViewFinance: boolean;
  /** "2026-03-05", where the viewer is. */
  today: string;
};

/** Managers see the academy's figures, and coaches their own batches. The home does without the stats and the finances. */
export async function loadAcademyFigures(
  academyId: string,
  accessToken: string,
  { isManager, canViewFinance, today }: Viewer,
): Promise<AcademyFigures> {
  const stats = reportApi.getAcademyDashboardStats(academyId, accessToken, today).catch(() => undefined);
  const finance = canViewFinance
    ? reportApi.getAcademyFinance(academyId, accessToken, { page_size: 1 }).catch(() => undefined)
    : undefined;
  const batches = isManager ? [] : operationsApi.listBatches(academyId, accessToken);
  const enrollments = loadActiveEnrollments(academyId, accessToken);
  const sessions = isManager ? [] : operationsApi.listSessions(academyId, accessToken, { status: 'scheduled' });
  const coach = isManager ? undefined : authApi.me(accessToken);
  // Of several failures, the first in this order is told.
  await Promise.allSettled([batches, enrollments, sessions, ...(coach ? [coach] : [])]);
  const figures = { batches: await batches, enrollments: await enrollments, sessions: await sessions };
  const coachId = (await coach)?.user_id;
  return { ...(coachId ? ofCoach(figures, coachId) : figures), stats: await stats, earnings: (await finance)?.totals };
}

/** A home is no place for fifty requests. */
const MOST_PAGES = 5;

async function loadActiveEnrollments(academyId: string, accessToken: string): Promise<Page<Enrollment>> {
  const load = (page: number) =>
    operationsApi.listEnrollmentsPage(academyId, accessToken, { status: 'active', page, page_size: 100 });
  const first = await load(1);
  const pages = Math.min(Math.ceil((first.meta?.total ?? 0) / 100), MOST_PAGES);
  const others = await Promise.all(Array.from({ length: Math.max(pages - 1, 0) }, (_, index) => load(index + 2)));
  return { ...first, data: [first, ...others].flatMap(({ data }) => data) };
}

function ofCoach<Work extends Pick<AcademyFigures, 'batches' | 'sessions'>>(work: Work, coachId: string): Work {
  const batches = work.batches.filter(({ coach_user_id }) => coach_user_id === coachId);
  const ids = new Set(batches.map(({ id }) => id));
  return { ...work, batches, sessions: work.sessions.filter(({ batch_id }) => ids.has(batch_id)) };
}
