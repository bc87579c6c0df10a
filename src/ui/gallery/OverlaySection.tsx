/*
 * Opens the confirmation dialog in several wordings and shows in the sample's title how the last
 * one ended. A single dialog is mounted for all of them: the name in `open` selects the props laid
 * over its defaults, and every way out goes through `end`.
 */
import { type ComponentProps, useState } from 'react';

import { Button } from '@/ui/Button';
import { ConfirmationDialog } from '@/ui/ConfirmationDialog';

import { Sample } from './Sample';

type Dialog = Partial<ComponentProps<typeof ConfirmationDialog>>;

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
  },
  'Leave a form': {
    title: 'Unsaved changes',
    confirmLabel: 'Keep editing',
    cancelLabel: 'Discard',
    cancelDestructive: true,
  },
};

export function OverlaySection() {
  // The key of the open dialog, or an empty string for none. That isn't a key of `dialogs`, so
  // `visible` is false and the spread adds nothing.
  const [open, setOpen] = useState('');
  const [outcome, setOutcome] = useState('nothing yet');
  // Called while rendering, it returns the handler that closes the dialog and records `what`.
  const end = (what: string) => () => {
    setOpen('');
    setOutcome(what);
  };
  return (
    <Sample name={`Dialogs: ${outcome}`}>
      {Object.keys(dialogs).map((name) => (
        <Button key={name} tone="ghost" onPress={() => setOpen(name)}>
          {name}
        </Button>
      ))}
      <ConfirmationDialog
        title=""
        confirmLabel="OK"
        {...dialogs[open]}
        visible={open in dialogs}
        onConfirm={end('confirmed')}
        onCancel={end('cancelled')}
        onClose={end('closed')}
      />
    </Sample>
  );
}
