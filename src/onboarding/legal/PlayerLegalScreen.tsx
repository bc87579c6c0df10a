/*
 * Gives a player a menu of the two legal documents. Each entry carries this screen's path along,
 * so the document can lead back here, while this screen's own way back comes from the params it
 * was opened with.
 */
import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { type MenuEntry, MenuPanel } from '@/ui/card/MenuPanel';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

/**
 * Must stay the path of this screen, or the back button of a document leads elsewhere.
 */
const from = '/player-legal';

const documents: MenuEntry[] = [
  {
    icon: 'file-document-outline',
    title: 'Terms & Conditions',
    subtitle: 'Rules for using Kevrando',
    href: { pathname: '/terms-and-conditions', params: { from } },
  },
  {
    icon: 'shield-lock-outline',
    title: 'Privacy Notice',
    subtitle: 'How Kevrando handles personal data',
    href: { pathname: '/privacy-policy', params: { from } },
  },
];

export function PlayerLegalScreen() {
  const router = useRouter();
  // This `from` tells where the player came from, unlike the constant above, which is sent on to
  // the documents.
  const params = useRouteParams('/player-legal');
  return (
    <AppScreen>
      <ScreenHeader
        embedded
        title="LEGAL"
        subtitle="Policies for your Kevrando account"
        onBack={() => navigateBack(router, params.from, '/(player)/profile')}
      />
      <MenuPanel entries={documents} />
    </AppScreen>
  );
}
