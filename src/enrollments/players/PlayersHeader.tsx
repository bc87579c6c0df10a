import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

export function PlayersHeader() {
  const router = useRouter();
  const { from } = useRouteParams('/(coach)/players');
  return (
    <ScreenHeader
      embedded
      title="PLAYERS"
      onBack={() => navigateBack(router, from, '/(coach)/home')}
      rightSlot={<PartnerNotificationButton />}
    />
  );
}
