/*
 * Puts an academy's finance page behind two gates. FinanceAccess comes first and hands the academy
 * id and access token to its render function; the approval status from the session then picks the
 * content. An approved academy gets AcademyFinance, and any other sees the same header above a
 * card saying that payments are still locked.
 */
import { useRouter } from 'expo-router';

import { academyLabel } from '@/core/domain/academyViews';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { FinanceAccess } from '@/finance/shared/FinanceAccess';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AcademyFinance } from './AcademyFinance';

/** An academy's money: what came in, what goes to its bank, and how players may pay. */
export function PartnerPaymentsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-payments');
  const { academyName, academyOnboardingStatus } = useAuth().session ?? {};
  // Only the exact status 'approved' passes. Without a session the fields are undefined, so a
  // missing status also reads as "Pending review".
  const isApproved = academyOnboardingStatus === 'approved';
  const header = (
    <ScreenHeader
      embedded
      title="PAYMENTS"
      subtitle={`${academyLabel(academyName)} · ${isApproved ? 'Approved' : 'Pending review'}`}
      onBack={() => navigateBack(router, from, '/(coach)/home')}
    />
  );
  // The key remounts AcademyFinance when the academy id changes, so component state from one
  // academy is not carried over to the next.
  return (
    <FinanceAccess
      withoutAcademy="Sign in with an academy owner or admin account to view payments and settlements."
      withoutPermission="Only academy owners and admins with finance permission can view financial information."
    >
      {(academyId, accessToken) =>
        isApproved ? (
          <AcademyFinance key={academyId} {...{ header, academyId, accessToken }} />
        ) : (
          <AppScreen>
            {header}
            <StateCard
              icon="lock-clock"
              title="Payments unlock after approval"
              body="Player payments, commission, and Kevrando settlements will appear here once your academy is approved."
            />
          </AppScreen>
        )
      }
    </FinanceAccess>
  );
}
