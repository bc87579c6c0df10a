import { IS_PARTNER_APP } from '@/core/config';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { openPlayerEdition } from '@/platform/links';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AccountClaim } from './AccountClaim';

/** Where a grown-up player takes over the profile that guardians have managed, by the token of the mailed link. */
export function AdultAccountClaimScreen() {
  const { token = '' } = useRouteParams('/adult-account-claim');
  return IS_PARTNER_APP ? <HandOff token={token} /> : <AccountClaim key={token} linkToken={token} />;
}

const HandOff = ({ token }: { token: string }) => (
  <AppScreen header={<ScreenHeader title="PLAYER ACCOUNT HANDOVER" />}>
    <StateCard
      icon="cellphone-arrow-down"
      title="Open the Kevrando player app"
      body="Player account invitations can only be completed in the Kevrando player app."
      actionLabel="Open Kevrando"
      actionIcon="open-in-app"
      onAction={() =>
        openPlayerEdition(`kevrando://adult-account-claim?token=${encodeURIComponent(token)}`).catch(() => undefined)
      }
    />
  </AppScreen>
);
