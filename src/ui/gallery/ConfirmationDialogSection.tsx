import { useState } from 'react';

import { Button } from '@/ui/button/Button';
import { type Question, useQuestion } from '@/ui/overlay/useQuestion';

import { ReasonDialog } from './ReasonDialog';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

const questions: Record<string, Omit<Question, 'onConfirm'>> = {
  'Log out': { title: 'Log out?', body: 'You can sign in again at any time.', confirmLabel: 'Log out' },
  Withdraw: {
    title: 'Withdraw the application of this academy?',
    body: 'The academy stays a draft, and you can hand it in again.',
    confirmLabel: 'Withdraw',
    confirmTone: 'outline',
    showCloseButton: true,
  },
  Delete: {
    title: 'Delete player?',
    body: 'The profile and its history are gone for good.',
    confirmLabel: 'Delete',
    destructive: true,
    confirmTone: 'outline',
  },
  'Revoke, which takes a second': { title: 'Revoke invite?', confirmLabel: 'Revoke', runningLabel: 'Revoking' },
  'Leave a form': {
    title: 'Unsaved changes',
    confirmLabel: 'Keep editing',
    cancelLabel: 'Discard',
    cancelDestructive: true,
  },
  'Long texts': {
    title: 'Cancel the account handover to Venkata Satyanarayana Raghavendra Subramaniam?',
    body: 'The secure link will stop working. '.repeat(20),
    confirmLabel: 'Cancel invitation',
    cancelLabel: 'Keep invitation',
    destructive: true,
    showCloseButton: true,
  },
};

export function ConfirmationDialogSection({ alert }: SectionProps) {
  const [outcome, setOutcome] = useState('nothing yet');
  const question = useQuestion((name: string) => ({
    ...questions[name]!,
    onConfirm: () => {
      setOutcome('confirmed');
      return new Promise((resolve) => {
        setTimeout(resolve, 1000);
      });
    },
    onCancel: () => setOutcome('cancelled'),
  }));
  return (
    <>
      <Sample name={`Last answer: ${outcome}`}>
        {Object.keys(questions).map((name) => (
          <Button key={name} tone="ghost" onPress={() => question.ask(name)}>
            {name}
          </Button>
        ))}
        {question.element}
      </Sample>
      <Sample name="With something to fill in; alerts show above it">
        <ReasonDialog alert={alert} />
      </Sample>
    </>
  );
}
