import { useRouter } from 'expo-router';
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { popToRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { getResultText, outcomeOf, type PlaceOutcome, type PlaceStanding, shortCode } from './placeStanding';

const looks: Record<PlaceOutcome, Pick<ComponentProps<typeof ResultStatus>, 'icon' | 'color' | 'title'>> = {
  cancelled: { icon: 'close-circle-outline', color: 'danger', title: 'TOURNAMENT CANCELLED' },
  refunded: { icon: 'cash-refund', color: 'warning', title: 'PAYMENT REFUNDED' },
  registered: { icon: 'check-circle-outline', color: 'lime', title: 'REGISTERED' },
  awaiting_cash: { icon: 'cash-clock', color: 'warning', title: 'AWAITING CASH APPROVAL' },
  cash_closed: { icon: 'cash-remove', color: 'text', title: 'CASH REQUEST CLOSED' },
  unpaid: { icon: 'clipboard-check-outline', color: 'text', title: 'ENTRY CREATED' },
  none: { icon: 'trophy-outline', color: 'text', title: 'NO ENTRY' },
};

type PlaceResultProps = PlaceStanding & {
  /** Makes the code by which the organiser finds the entry. */
  registrationId?: string;
  openEntry: () => void;
};

export function PlaceResult({ registrationId, openEntry, ...standing }: PlaceResultProps) {
  const router = useRouter();
  const outcome = outcomeOf(standing);
  return (
    <>
      <ResultStatus isTitleColored {...looks[outcome]}>
        {getResultText(standing)}
      </ResultStatus>
      {outcome === 'registered' && (
        <Card style={styles.card}>
          <Text look="label">Registration ID</Text>
          <Text look="figure" color="lime">
            {shortCode(registrationId)}
          </Text>
          <Text look="cardText" style={styles.text}>
            Open My Event for fixtures and match-day details.
          </Text>
        </Card>
      )}
      <View style={styles.actions}>
        <Button onPress={openEntry}>View my event</Button>
        <Button tone="outline" onPress={() => popToRoute(router, '/(player)/events')}>
          View events
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  text: { textAlign: 'center' },
  actions: { gap: spacing.md },
});
