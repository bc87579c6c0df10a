import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AcademyFinance } from './AcademyFinance';

/** An academy's money: what came in, what goes to its bank, and how players may pay. */
export function PartnerPaymentsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-payments');
  const { session } = useAuth();
  const { accessToken, academyId, academyName, academyOnboardingStatus } = session ?? {};
  if (!accessToken || !academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Partner access needed"
          body="Sign in with an academy owner or admin account to view payments and settlements."
        />
      </AppScreen>
    );
  }
  if (!hasAcademyPermission(session, 'view_revenue_payments')) {
    return (
      <AppScreen>
        <StateCard
          icon="shield-lock-outline"
          title="Admin access needed"
          body="Only academy owners and admins with finance permission can view financial information."
        />
      </AppScreen>
    );
  }
  const isApproved = academyOnboardingStatus === 'approved';
  const header = (
    <ScreenHeader
      embedded
      title="PAYMENTS"
      subtitle={`${academyName || 'Kevrando Academy'} · ${isApproved ? 'Approved' : 'Pending review'}`}
      onBack={() => navigateBack(router, from, '/(coach)/home')}
    />
  );
  if (!isApproved) {
    return (
      <AppScreen>
        {header}
        <StateCard
          icon="lock-clock"
          title="Payments unlock after approval"
          body="Player payments, commission, and Kevrando settlements will appear here once your academy is approved."
        />
      </AppScreen>
    );
  }
  return <AcademyFinance key={academyId} header={header} academyId={academyId} accessToken={accessToken} />;
}
