import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { type EntryParticipant } from '@/core/api/records/tournament';
import { joinTexts } from '@/core/format';
import { FOR_GOOD } from '@/tournaments/shared/closure';
import { Button } from '@/ui/button/Button';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { ActionBar } from '@/ui/screen/ActionBar';
import { spacing } from '@/ui/theme/theme';

import { type Control, type NextAction } from './nextAction';

type NextActionBarProps = {
  /** Nothing until it is known what the login holds. */
  next?: NextAction;
  /** That couldn't be found out. */
  hasFailed: boolean;
  running: Record<'check' | 'cancel' | 'respond', boolean>;
  onGoOn: (next: NextAction) => void;
  onCancel: (next: NextAction) => void;
  onAnswer: (invitation: EntryParticipant, accept: boolean) => void;
};

/** Offers the one way forward at the foot of the screen. What takes something away is asked again. */
export function NextActionBar({ next, hasFailed, running, onGoOn, onCancel, onAnswer }: NextActionBarProps) {
  const question = useQuestion((asked: keyof typeof questions) => {
    const { body, whileOpen, ...texts } = questions[asked];
    return {
      destructive: true,
      ...texts,
      body: joinTexts([body, next?.isGivenUpForGood ? FOR_GOOD : whileOpen], ' '),
      onConfirm: () => next && onCancel(next),
    };
  });
  if (!next) {
    return (
      <ActionBar>
        <Button loading>CHECKING...</Button>
      </ActionBar>
    );
  }

  const isBusy = Object.values(running).includes(true);
  const answer = (accept: boolean) => next.pendingInvitation && onAnswer(next.pendingInvitation, accept);
  const buttons: Record<Control['act'], Omit<ComponentProps<typeof Button>, 'children'>> = {
    go_on: {
      loading: running.check,
      loadingLabel: 'CHECKING...',
      disabled: isBusy || hasFailed,
      onPress: () => onGoOn(next),
    },
    withdraw: { tone: 'danger', loading: running.cancel, disabled: isBusy, onPress: () => question.ask('withdraw') },
    cancel_setup: {
      tone: 'ghost',
      loading: running.cancel,
      disabled: isBusy,
      onPress: () => question.ask('cancel_setup'),
    },
    accept: {
      loading: running.respond,
      loadingLabel: 'SENDING...',
      disabled: isBusy,
      onPress: () => answer(true),
    },
    reject: { tone: 'danger', disabled: isBusy, onPress: () => answer(false) },
    none: {},
  };

  return (
    <>
      {next.controls.length > 0 && (
        <ActionBar>
          <View style={styles.buttons}>
            {next.controls.map(({ act, label, isDisabled }) => (
              <Button key={act} {...buttons[act]} disabled={isDisabled || buttons[act].disabled}>
                {label}
              </Button>
            ))}
          </View>
        </ActionBar>
      )}
      {question.element}
    </>
  );
}

const questions = {
  withdraw: {
    title: 'Withdraw?',
    body: 'Withdraw your participation from this tournament?',
    whileOpen: undefined,
    confirmLabel: 'Withdraw',
  },
  cancel_setup: {
    title: 'Cancel Setup?',
    body: 'Cancel this registration setup?',
    whileOpen: 'You can start again while registration is open.',
    confirmLabel: 'Cancel Setup',
  },
};

const styles = StyleSheet.create({ buttons: { gap: spacing.sm } });
