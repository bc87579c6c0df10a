/*
 * Decides by the build of the app who handles an invitation link. The player app runs the claim
 * itself, with the token from the route; the partner app only shows a card that passes the token
 * on to the player app by its own link scheme.
 */
import { IS_PARTNER_APP } from '@/core/config';
import { useLinked } from '@/core/data/useLinked';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { openLink } from '@/platform/links';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AccountClaim } from './AccountClaim';

/** Where a grown-up player takes over the profile that guardians have managed, by the token of the mailed link. */
export function AdultAccountClaimScreen() {
  // The key remounts AccountClaim, which reads linkToken only as initial state and would otherwise
  // keep the former token.
  const { params, key, putAside } = useLinked(useRouteParams('/adult-account-claim'), ({ token }) => token);
  const { token = '' } = params;
  return IS_PARTNER_APP ? <HandOff token={token} /> : <AccountClaim key={key} linkToken={token} onOther={putAside} />;
}

function HandOff({ token }: { token: string }) {
  const { showError, element } = useTopAlert();
  // The token is encoded because it stands in a query: a "+" becomes "%2B" and an "&" cannot cut
  // it short. If the link fails to open, an alert says so.
  const open = () =>
    openLink(`kevrando://adult-account-claim?token=${encodeURIComponent(token)}`).catch(() =>
      showError('Kevrando could not be opened. Install the player app on this phone, then try again.'),
    );
  return (
    <>
      <AppScreen header={<ScreenHeader title="PLAYER ACCOUNT HANDOVER" />}>
        <StateCard
          icon="cellphone-arrow-down"
          title="Open the Kevrando player app"
          body="Player account invitations can only be completed in the Kevrando player app."
          actionLabel="Open Kevrando"
          actionIcon="open-in-app"
          onAction={open}
        />
      </AppScreen>
      {element}
    </>
  );
}
