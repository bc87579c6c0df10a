import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { CorrectionFacts, ReviewerLine } from './CorrectionFacts';
import { CorrectionHeading } from './CorrectionHeading';
import { CorrectionOutcome } from './CorrectionOutcome';
import { issueText } from './correctionTexts';
import { findCorrection, withdrawCorrection } from './playerCorrections';

/** What a player has asked for, and what the academy says to it. Until then it can be withdrawn. */
export function CorrectionRequestDetailScreen() {
  const router = useRouter();
  const { requestId, from } = useRouteParams('/correction-request-detail');
  const { playerId = '', accessToken = '' } = useAuth().session ?? {};
  const load = useLoad(findCorrection, requestId && playerId && [requestId, playerId, accessToken], {
    failure: 'Unable to load this correction request.',
  });
  const { data: request, isLoading, reload } = load;
  const alert = useTopAlert();
  const withdrawal = useAction(async (id: string) => load.put(await withdrawCorrection(id, playerId, accessToken)), {
    failure: 'Please refresh and try again.',
    onFailure: (reason) => {
      alert.showError(reason);
      // The academy may have decided meanwhile.
      void reload();
    },
    onDone: () => alert.show('The academy will no longer review this correction request.'),
  });
  const question = useQuestion((id: string) => ({
    destructive: true,
    showCloseButton: true,
    title: 'Withdraw request?',
    body: 'The request will remain in your history as cancelled and the academy will no longer review it.',
    confirmLabel: 'Withdraw',
    onConfirm: () => withdrawal.run(id),
  }));
  const error = load.error ?? (request || isLoading ? undefined : 'This correction request could not be found.');

  return (
    <View style={styles.screen}>
      <AppScreen
        header={
          <ScreenHeader
            title="CORRECTION DETAILS"
            subtitle={request?.player_id === playerId ? undefined : request?.player_name}
            onBack={() => navigateBack(router, from, '/correction-requests')}
          />
        }
        onRefresh={reload}
        refreshing={isLoading}
      >
        {error !== undefined && <FailureCard title="Could not load request" reason={error} onRetry={reload} />}
        {!request && isLoading && <StateCard title="Loading request" />}
        {request && (
          <>
            <CorrectionHeading
              request={request}
              picture={<Icon name="file-document-check-outline" size={28} color={colors.lime} />}
              title={issueText(request.issue_category)}
              subtitle={request.academy_name}
            />
            <CorrectionFacts request={request} icon="clipboard-text-outline" noteTitle="YOUR NOTE" />
            <CorrectionOutcome request={request} />
            <ReviewerLine request={request} />
          </>
        )}
      </AppScreen>
      {request?.status === 'pending' && (
        <ActionBar>
          <Button
            tone="danger"
            icon="close-circle-outline"
            loading={withdrawal.isRunning}
            loadingLabel="WITHDRAWING..."
            onPress={() => question.ask(request.id)}
          >
            WITHDRAW REQUEST
          </Button>
        </ActionBar>
      )}
      {question.element}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
