import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { academyLabel } from '@/core/domain/academyViews';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ChecklistRow } from '@/ui/card/ChecklistRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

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
      <View role="status" style={styles.hero}>
        <Icon name="check-decagram" size={52} color={colors.lime} />
        <Tag tone="accent">OWNERSHIP ACTIVE</Tag>
        <DisplayText look="heading">YOU’RE NOW THE OWNER</DisplayText>
        <Text look="cardTitle" color="lime" style={styles.centred}>
          {academyName || 'Your academy'}
        </Text>
        <BodyText style={styles.centred}>
          The secure handover is complete. Academy operations and historical records remain unchanged.
        </BodyText>
      </View>
      <Card>
        <ItemRow label="ACADEMY WORKSPACE" title={academyLabel(academyName)}>
          <Tag tone="accent">ACTIVE</Tag>
        </ItemRow>
        <ChecklistRow icon="check-circle-outline">Academy owner access activated</ChecklistRow>
        <ChecklistRow icon="check-circle-outline">Staff, players and financial history preserved</ChecklistRow>
        {needsPayoutAccount ? (
          <ChecklistRow icon="bank-check" color="warning">
            Payout details require a fresh verification
          </ChecklistRow>
        ) : (
          <ChecklistRow icon="shield-check-outline">Ownership verification completed</ChecklistRow>
        )}
      </Card>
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
  hero: { alignItems: 'center', gap: spacing.sm },
  centred: { textAlign: 'center' },
});
