import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { useEditor } from '@/core/data/useEditor';
import { type useLoad } from '@/core/data/useLoad';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { spacing } from '@/ui/theme/theme';

import { approvalOf, type Decision, settleRequest } from './academyCorrections';
import { CorrectionFacts, NoteCard, ReviewerLine } from './CorrectionFacts';
import { CorrectionHeading } from './CorrectionHeading';
import { PlayerPicture } from './PlayerPicture';

type CorrectionReviewProps = {
  header: ReactNode;
  academyId: string;
  accessToken: string;
  request: AttendanceCorrectionRequest;
  load: Pick<
    ReturnType<typeof useLoad<string[], AttendanceCorrectionRequest>>,
    'isLoading' | 'error' | 'reload' | 'put'
  >;
};

export function CorrectionReview({ header, academyId, accessToken, request, load }: CorrectionReviewProps) {
  const { isLoading, error, reload, put } = load;
  const isPending = request.status === 'pending';
  const approval = approvalOf(request.issue_category);
  const alert = useTopAlert();
  const [complaint, setComplaint] = useState<string>();
  const [refusals, setRefusals] = useState(0);
  const { fields, values, change, save, isSaving } = useEditor(
    { note: '' },
    {
      // Once it is settled, by whomever, there is nothing to write any more.
      sent: ({ note }) => isPending && note.trim(),
      save: async ({ note }, _stored, chosen: Decision) => {
        const settled = await settleRequest(chosen, note.trim(), academyId, request.id, accessToken);
        put(settled);
        return settled;
      },
      failure: 'Please refresh and try again.',
      onFailure: (reason) => {
        alert.showError(reason);
        // The player may have withdrawn it, or a colleague have settled it.
        void reload();
      },
      onDone: ({ status }) =>
        alert.show(status === 'approved' ? approval.done : 'The player has been notified of your decision.'),
    },
  );

  const question = useQuestion((decision: Decision) => ({
    showCloseButton: true,
    runningLabel: 'Reviewing...',
    onConfirm: () => save(decision),
    ...(decision === 'rejected'
      ? {
          destructive: true,
          title: 'Reject correction?',
          body: 'The attendance and session balance will stay unchanged. The player will receive your reason.',
          confirmLabel: 'Reject',
        }
      : { title: 'Approve correction?', body: approval.question, confirmLabel: 'Approve' }),
  }));
  const ask = (chosen: Decision) => {
    const needsReason = chosen === 'rejected' && values().note.trim().length < 3;
    setComplaint(needsReason ? 'Add a short reason before rejecting this request.' : undefined);
    if (needsReason) setRefusals(refusals + 1);
    else question.ask(chosen);
  };

  return (
    <View style={styles.screen}>
      <AppScreen header={header} onRefresh={reload} refreshing={isLoading}>
        {error !== undefined && <FailureCard title="Could not load request" reason={error} onRetry={reload} />}
        <CorrectionHeading
          request={request}
          tellsMinors
          picture={<PlayerPicture request={request} size={52} />}
          title={request.player_name}
          subtitle={`${request.plan_name} · ${request.remaining_sessions} sessions remaining`}
          tone={request.status === 'cancelled' ? 'danger' : undefined}
        />
        <CorrectionFacts request={request} icon="clipboard-alert-outline" noteTitle="PLAYER'S NOTE" />
        {isPending ? (
          <>
            <Notice icon={approval.icon} title="IF APPROVED">
              {approval.effect}
            </Notice>
            <Card>
              <FormField
                label="Review note"
                placeholder="Add context for the player (required for rejection)"
                lines={4}
                maxLength={1000}
                autoCapitalize="sentences"
                complaint={complaint}
                refusals={refusals}
                field={fields.note}
                onChangeText={(note) => {
                  change({ note });
                  setComplaint(undefined);
                }}
              />
            </Card>
          </>
        ) : (
          <NoteCard title="RESOLUTION NOTE">{request.resolution_notes || 'No additional note was added.'}</NoteCard>
        )}
        <ReviewerLine request={request} />
      </AppScreen>
      {isPending && (
        <ActionBar>
          <View style={styles.actions}>
            <Button tone="outline" disabled={isSaving} onPress={() => ask('rejected')} style={styles.reject}>
              REJECT
            </Button>
            <Button
              icon="check"
              loading={isSaving}
              loadingLabel="REVIEWING..."
              onPress={() => ask('approved')}
              style={styles.approve}
            >
              APPROVE
            </Button>
          </View>
        </ActionBar>
      )}
      {question.element}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.md },
  reject: { flex: 2 },
  approve: { flex: 3 },
});
