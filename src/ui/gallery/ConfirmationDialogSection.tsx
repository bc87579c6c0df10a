import { type ComponentProps, useState } from 'react';

import { Button } from '@/ui/button/Button';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';

import { ReasonDialog } from './ReasonDialog';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

type Dialog = Pick<ComponentProps<typeof ConfirmationDialog>, 'title' | 'confirmLabel'> &
  Partial<ComponentProps<typeof ConfirmationDialog>>;

const dialogs: Record<string, Dialog> = {
  'Log out': { title: 'Log out?', children: 'You can sign in again at any time.', confirmLabel: 'Log out' },
  Withdraw: {
    title: 'Withdraw the application of this academy?',
    children: 'The academy stays a draft, and you can hand it in again.',
    confirmLabel: 'Withdraw',
    confirmTone: 'outline',
    showCloseButton: true,
  },
  Delete: {
    title: 'Delete player?',
    children: 'The profile and its history are gone for good.',
    confirmLabel: 'Delete',
    destructive: true,
    confirmTone: 'outline',
  },
  'Leave a form': {
    title: 'Unsaved changes',
    confirmLabel: 'Keep editing',
    cancelLabel: 'Discard',
    cancelDestructive: true,
  },
  'Long texts': {
    title: 'Cancel the account handover to Venkata Satyanarayana Raghavendra Subramaniam?',
    children: 'The secure link will stop working. '.repeat(20),
    confirmLabel: 'Cancel invitation',
    cancelLabel: 'Keep invitation',
    destructive: true,
    showCloseButton: true,
  },
};

export function ConfirmationDialogSection({ alert }: SectionProps) {
  const [open, setOpen] = useState('');
  const [outcome, setOutcome] = useState('nothing yet');
  const end = (what: string) => () => {
    setOpen('');
    setOutcome(what);
  };
  return (
    <>
      <Sample name={`Last answer: ${outcome}`}>
        {Object.keys(dialogs).map((name) => (
          <Button key={name} tone="ghost" onPress={() => setOpen(name)}>
            {name}
          </Button>
        ))}
        <ConfirmationDialog
          title=""
          confirmLabel=""
          {...dialogs[open]}
          visible={open in dialogs}
          onConfirm={end('confirmed')}
          onCancel={end('cancelled')}
          onClose={end('closed')}
        />
      </Sample>
      <Sample name="It stays while its action runs, and alerts show above it">
        <ReasonDialog alert={alert} />
      </Sample>
    </>
  );
}
