import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { Card } from '@/ui/card/Card';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { MenuRow } from './MenuRow';

const from = '/player-legal';

export function PlayerLegalScreen() {
  const router = useRouter();
  const params = useRouteParams('/player-legal');
  return (
    <AppScreen>
      <ScreenHeader
        embedded
        title="LEGAL"
        subtitle="Policies for your Kevrando account"
        onBack={() => navigateBack(router, params.from, '/(player)/profile')}
      />
      <Card style={styles.panel}>
        <MenuRow
          icon="file-document-outline"
          title="Terms & Conditions"
          subtitle="Rules for using Kevrando"
          onPress={() => openRoute(router, { pathname: '/terms-and-conditions', params: { from } })}
        />
        <MenuRow
          isLast
          icon="shield-lock-outline"
          title="Privacy Notice"
          subtitle="How Kevrando handles personal data"
          onPress={() => openRoute(router, { pathname: '/privacy-policy', params: { from } })}
        />
      </Card>
    </AppScreen>
  );
}

const styles = StyleSheet.create({ panel: { gap: 0, padding: 0 } });
