import { useRouter } from 'expo-router';
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { type ManageableTournament } from '@/core/api/records/tournament';
import { useAction } from '@/core/data/useAction';
import { openRoute, showRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';
import { FormField } from '@/ui/form/FormField';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { type LifecycleStep, lifecycleStepOf } from './lifecycleSteps';
import { publishDraft } from './publishDraft';
import { editorOf, previewOf } from './tournamentRoutes';

const NO_REASON = 'Add a cancellation reason for players.';

type LifecycleOptions = {
  tournaments: ManageableTournament[] | undefined;
  listFrom: Route | undefined;
  /** Gets what has become of a tournament; nothing when it is gone. */
  onChange: (id: string, changed?: ManageableTournament) => void;
  /** What has failed may stand otherwise by now: a colleague was faster, or an answer got lost. */
  reload: () => Promise<unknown>;
};

/** What a manager does with the tournaments of the list, one at a time. */
export function useTournamentLifecycle({ tournaments, listFrom, onChange, reload }: LifecycleOptions) {
  const router = useRouter();
  const { show, showError, element: alert } = useTopAlert();
  const { accessToken = '' } = useAuth().session ?? {};
  const [menu, setMenu] = useState<{ tournament: ManageableTournament; below: number }>();
  const [asked, setAsked] = useState<{ tournament: ManageableTournament; step: LifecycleStep }>();
  const [reason, setReason] = useState('');
  const [publishingId, setPublishingId] = useState<string>();

  const replace = (id: string, changed?: ManageableTournament) => {
    LayoutAnimation.easeInEaseOut();
    onChange(id, changed);
  };

  const fail = (complaint: string) => {
    showError(complaint);
    void reload();
  };

  const change = useAction(
    async ({ tournament: { id }, step }: NonNullable<typeof asked>) => {
      const sent = step.send(id, accessToken, reason.trim());
      const { tournament, news } = await sent.finally(() => setAsked(undefined));
      replace(id, tournament);
      return news;
    },
    {
      failure: ({ step }) => step.failure,
      check: ({ step }) => (step.wantsReason && reason.trim().length < 3 ? NO_REASON : undefined),
      onFailure: (complaint) => (complaint === NO_REASON ? showError(complaint) : fail(complaint)),
      onDone: show,
      newsAfterLeaving: (news) => news,
    },
  );

  const { run: publish, isRunning: isPublishing } = useAction(
    async ({ id }: ManageableTournament) => {
      setPublishingId(id);
      const { tournament, issue } = await publishDraft(id, accessToken);
      replace(id, tournament);
      return { tournament, issue };
    },
    {
      failure: 'Unable to publish tournament.',
      onFailure: fail,
      onDone: ({ tournament, issue }) => {
        if (issue) {
          showRoute(router, editorOf(tournament, listFrom));
          // The editor would cover an alert of this screen.
          showAlert(issue.label, issue.message);
        } else if (tournament.status === 'published') show('Tournament published.');
        else showError('Unable to publish tournament.');
      },
    },
  );

  const optionsOf = (tournament: ManageableTournament): Option[] => {
    const step = lifecycleStepOf(tournament);
    const way = (icon: Option['icon'], label: string, route: Route) => ({
      icon,
      label,
      onPress: () => openRoute(router, route),
    });
    const ask = () => {
      setReason('');
      if (step) setAsked({ tournament, step });
      // Players may have entered since the list was loaded, and the question names their money.
      void reload();
    };
    return [
      ...(step?.isBeforeEntries ? [way('pencil-outline', 'EDIT', editorOf(tournament, listFrom))] : []),
      way('eye-outline', 'PREVIEW', previewOf(tournament, listFrom)),
      ...(step ? [{ icon: step.icon, label: step.label, destructive: step.destructive, onPress: ask }] : []),
    ];
  };

  const { step, tournament } = asked ?? {};
  const explanation = tournament && step?.explain(tournaments?.find(({ id }) => id === tournament.id) ?? tournament);
  return {
    openMenu: (chosen: ManageableTournament, below: number) => setMenu({ tournament: chosen, below }),
    publish,
    publishingId: isPublishing ? publishingId : undefined,
    element: (
      <>
        <OptionsMenu
          visible={menu !== undefined}
          below={menu?.below}
          closeLabel="Close tournament menu"
          title={menu?.tournament.name}
          options={menu ? optionsOf(menu.tournament) : []}
          onClose={() => setMenu(undefined)}
        />
        <ConfirmationDialog
          visible={asked !== undefined}
          destructive={step?.destructive}
          title={step?.question ?? ''}
          confirmLabel={(change.isRunning ? step?.runningLabel : step?.confirmLabel) ?? ''}
          onConfirm={() => asked && void change.run(asked)}
          onCancel={() => !change.isRunning && setAsked(undefined)}
        >
          {step?.wantsReason ? (
            <View style={styles.reason}>
              <BodyText>{explanation}</BodyText>
              <FormField
                aria-label="Reason for players"
                placeholder="Reason for players"
                autoCapitalize="sentences"
                lines={3}
                maxLength={500}
                editable={!change.isRunning}
                value={reason}
                onChangeText={setReason}
              />
            </View>
          ) : (
            explanation
          )}
        </ConfirmationDialog>
        {alert}
      </>
    ),
  };
}

const styles = StyleSheet.create({ reason: { gap: spacing.lg } });
