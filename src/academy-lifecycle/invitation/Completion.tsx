import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { academyLabel } from '@/core/domain/academyViews';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { ChecklistRow } from '@/ui/card/ChecklistRow';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

export type CompletedTransfer = {
  academyId: string | undefined;
  academyName: string;
  /** The bank account of the last owner gets nothing more. */
  needsPayoutAccount: boolean;
};

/** The academy has a new owner, who signs in again to find it. */
export function Completion({ academyId, academyName, needsPayoutAccount }: CompletedTransfer) {
  const router = useRouter();
  const signIn = () =>
    replaceRoute(router, { pathname: '/sign-in', params: academyId ? { preferredAcademyId: academyId } : {} });
  return (
    <AppScreen>
      <ScreenHeader embedded title="OWNERSHIP TRANSFER" subtitle="HANDOVER COMPLETE" />
      <View style={styles.hero}>
        <Tag tone="accent">OWNERSHIP ACTIVE</Tag>
        <ResultStatus isCompact icon="check-decagram" color="lime" title="YOU’RE NOW THE OWNER">
          The secure handover is complete. Academy operations and historical records remain unchanged.
        </ResultStatus>
        <Text look="cardTitle" color="lime">
          {academyName || 'Your academy'}
        </Text>
      </View>
      <SectionCard icon="office-building-outline" title={academyLabel(academyName)}>
        <View style={styles.row}>
          <LabelText color="muted">ACADEMY WORKSPACE</LabelText>
          <Tag tone="accent">ACTIVE</Tag>
        </View>
        <ChecklistRow icon="check-circle-outline">Academy owner access activated</ChecklistRow>
        <ChecklistRow icon="check-circle-outline">Staff, players and financial history preserved</ChecklistRow>
        {needsPayoutAccount ? (
          <ChecklistRow icon="bank-check" color="warning">
            Payout details require a fresh verification
          </ChecklistRow>
        ) : (
          <ChecklistRow icon="shield-check-outline">Ownership verification completed</ChecklistRow>
        )}
      </SectionCard>
      <Notice icon="refresh" title="ONE LAST STEP">
        Sign in again to load your new Partner permissions.
      </Notice>
      <Button icon="login" onPress={signIn}>
        SIGN IN AGAIN
      </Button>
      <Text look="caption">Your previous session ended automatically to protect the academy account.</Text>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
