import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { FinanceAccess } from '@/finance/shared/FinanceAccess';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CashRequests } from './CashRequests';

/** Players who want to pay at the academy, or who have the money back coming. */
export function PartnerCashRequestsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-cash-requests');
  const header = (
    <ScreenHeader embedded title="CASH REQUESTS" onBack={() => navigateBack(router, from, '/partner-payments')} />
  );
  return (
    <FinanceAccess
      withoutAcademy="Sign in with an academy account to view cash requests."
      withoutPermission="Finance permission is required to manage cash requests."
    >
      {(academyId, accessToken) => <CashRequests key={academyId} {...{ header, academyId, accessToken }} />}
    </FinanceAccess>
  );
}
