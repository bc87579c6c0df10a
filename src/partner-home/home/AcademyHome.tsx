import { academyApi } from '@/core/api/academyApi';
import { staffApi } from '@/core/api/staffApi';
import { toIsoDate } from '@/core/calendar';
import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { hasAcademyPermission, isAcademyManager } from '@/core/session/roles';
import { ApprovedAcademyDashboard } from '@/partner-home/dashboards/ApprovedAcademyDashboard';
import { CoachAcademyDashboard } from '@/partner-home/dashboards/CoachAcademyDashboard';
import { AcademyDecisionModal } from '@/partner-home/decision/AcademyDecisionModal';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { loadAcademyFigures, noFigures } from './academyFigures';
import { PartnerWorkspaceHeader } from './PartnerWorkspaceHeader';

/** Of the staff of an academy. With another academy, everything but the list of academies starts afresh. */
export function AcademyHome({ session, academyId }: { session: AuthSession; academyId: string }) {
  const { accessToken } = session;
  const { setActiveAcademy, refreshAcademyAccess } = useAuth();
  const time = useTime();
  const when = useIsWanted();
  const isManager = isAcademyManager(session);
  const canViewFinance = hasAcademyPermission(session, 'view_revenue_payments');

  const workspaces = useLoad(staffApi.listMyAcademies, [accessToken], { when });
  const profile = useLoad(academyApi.getManageableDetail, isManager && [academyId, accessToken], { when });
  const figures = useLoad(
    loadAcademyFigures,
    [academyId, accessToken, { isManager, canViewFinance, today: toIsoDate(time) }],
    {
      failure: 'Unable to load academy dashboard.',
      when,
    },
  );
  const { batches, enrollments, sessions, stats, earnings } = figures.data ?? noFigures;
  const isIncomplete = figures.data && (!stats || (canViewFinance && !earnings));
  const isLoading = profile.isLoading || figures.isLoading;
  const reload = () =>
    // Whoever has just been given a role or a right looks for it here.
    Promise.all([
      refreshAcademyAccess().catch(() => undefined),
      ...[workspaces, profile, figures].map((loaded) => loaded.reload()),
    ]);

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      <PartnerWorkspaceHeader
        workspaces={workspaces.data}
        onSwitch={(membership) => setActiveAcademy(membership, accessToken)}
      />
      {session.staffRole === 'academy_owner' && session.academyOperationalStatus !== 'closing' && profile.data && (
        <AcademyDecisionModal academy={profile.data} />
      )}
      {/* A coach has no profile of the academy, and waits for each load. */}
      {isLoading && !(profile.data && figures.data) && <StateCard title="Loading dashboard" />}
      {isIncomplete && !isLoading && figures.error === undefined && (
        <Notice
          tone="warning"
          action={
            <Button small tone="outline" onPress={reload}>
              Retry
            </Button>
          }
        >
          Some figures could not be loaded.
        </Notice>
      )}
      {figures.error !== undefined ? (
        <FailureCard title="Could not load dashboard" reason={figures.error} retryLabel="Retry" onRetry={reload} />
      ) : isManager ? (
        <ApprovedAcademyDashboard
          stats={stats}
          academyProfile={profile.data}
          enrollments={enrollments}
          earnings={earnings}
          canEditAcademyProfile={hasAcademyPermission(session, 'edit_academy_profile')}
          canManageStaff={hasAcademyPermission(session, 'manage_staff_invites')}
          canViewFinance={canViewFinance}
        />
      ) : (
        !isLoading && (
          <CoachAcademyDashboard
            academyId={academyId}
            batches={batches}
            enrollments={enrollments}
            sessions={sessions}
            presentToday={stats?.present_today}
            currentTime={time}
          />
        )
      )}
    </AppScreen>
  );
}
