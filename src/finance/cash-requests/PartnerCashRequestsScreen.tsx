import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CashRequests } from './CashRequests';

/** Players who want to pay at the academy, or who have the money back coming. */
export function PartnerCashRequestsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-cash-requests');
  const { session } = useAuth();
  const { accessToken, academyId } = session ?? {};
  if (!accessToken || !academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Partner access needed"
          body="Sign in with an academy account to view cash requests."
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
          body="Finance permission is required to manage cash requests."
        />
      </AppScreen>
    );
  }
  return (
    <CashRequests
      key={academyId}
      academyId={academyId}
      accessToken={accessToken}
      header={
        <ScreenHeader embedded title="CASH REQUESTS" onBack={() => navigateBack(router, from, '/partner-payments')} />
      }
    />
  );
}
