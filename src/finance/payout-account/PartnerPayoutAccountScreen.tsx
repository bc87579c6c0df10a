/*
 * Shows an academy's payout account and switches to a form for adding or changing it. The loaded
 * account feeds the view, while the form works on a copy of the reference taken when it opened,
 * held in edited. An academy without an account goes straight to the form. Saving puts the result
 * into the loaded data and returns to the view; cancelling does the same after a reload, or leaves
 * the screen if there was no account.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { payoutAccountApi } from '@/core/api/payoutAccountApi';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { useLoad } from '@/core/data/useLoad';
import { academyLabel } from '@/core/domain/academyViews';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { PayoutAccountEditor } from './PayoutAccountEditor';
import { PayoutAccountView } from './PayoutAccountView';

/** The bank account that receives an academy's money. */
export function PartnerPayoutAccountScreen() {
  const { accessToken, academyId } = useAuth().session ?? {};
  // Without a token or academy id there is nothing to load, so only the header is shown, which
  // still lets the user go back.
  if (!accessToken || !academyId) return <AppScreen header={<Header />}>{null}</AppScreen>;
  return <AcademyPayoutAccount key={academyId} academyId={academyId} accessToken={accessToken} />;
}

/**
 * Goes back to where the user came from, with the payments screen as the fallback, unless the
 * caller passes its own onBack.
 */
function Header({ onBack }: { onBack?: () => void }) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-payout-account');
  const { academyName } = useAuth().session ?? {};
  return (
    <ScreenHeader
      title="PAYOUT ACCOUNT"
      subtitle={academyLabel(academyName)}
      onBack={onBack ?? (() => navigateBack(router, from, '/partner-payments'))}
    />
  );
}

/**
 * Split from the screen so that its hooks run only with a token and academy id at hand. The key
 * set by the parent gives each academy fresh state, so an open form cannot pass from one to
 * another.
 */
function AcademyPayoutAccount({ academyId, accessToken }: { academyId: string; accessToken: string }) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-payout-account');
  const alert = useTopAlert();
  const load = useLoad(payoutAccountApi.get, [academyId, accessToken], {
    failure: 'Unable to load the payout account.',
    when: useIsWanted(),
  });
  // The account has three states: undefined while unknown, null when the academy has none, and a
  // record otherwise. Only null opens the form by itself, during render, and the test for edited
  // keeps that from repeating endlessly.
  const { data: account, isLoading, error, reload, put } = load;
  /** The account as the form has found it: what loads meanwhile changes nothing in there. */
  const [edited, setEdited] = useState<{ account: PayoutAccount | null }>();
  // oxlint-disable-next-line eqeqeq -- It is undefined until it is known whether there is one.
  if (account === null && !edited) setEdited({ account });

  // Where the form was opened for an existing account, cancelling returns to the view; otherwise
  // it leaves the screen.
  const leave = () => {
    // With no account there is no view to return to. Clearing edited would not help either, as the
    // account is still null and the next render would open the form again.
    if (!edited?.account) {
      navigateBack(router, from, '/partner-payments');
      return;
    }
    setEdited(undefined);
    // A save may have arrived although its answer has not.
    void reload();
  };

  // The alert's element sits outside the switch between form and view, so the message shown on
  // saving survives the form's removal.
  return (
    <>
      {edited ? (
        <PayoutAccountEditor
          header={<Header />}
          academyId={academyId}
          accessToken={accessToken}
          account={edited.account}
          onCancel={leave}
          onFailure={alert.showError}
          onSaved={(saved) => {
            // The saved account has to be in the loaded data when edited is cleared. For a first
            // account, the data would otherwise still be null and the form would open again.
            put(saved);
            setEdited(undefined);
            alert.show('Payout account submitted for verification.');
          }}
        />
      ) : (
        <AppScreen header={<Header />} onRefresh={reload} refreshing={isLoading}>
          {(!account || error !== undefined) && (
            <LoadCard load={load} loading="Loading payout account" failure="Could not load the payout account" />
          )}
          {account && (
            <PayoutAccountView
              account={account}
              accessToken={accessToken}
              onEdit={() => setEdited({ account })}
              onFailure={alert.showError}
            />
          )}
        </AppScreen>
      )}
      {alert.element}
    </>
  );
}
