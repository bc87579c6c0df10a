import { type ComponentProps, type ReactNode, useState } from 'react';

import { ConfirmationDialog } from './ConfirmationDialog';

type DialogProps = ComponentProps<typeof ConfirmationDialog>;

export type Question = Omit<DialogProps, 'visible' | 'children' | 'onConfirm' | 'onCancel' | 'onClose'> & {
  /** One or two sentences that explain the question. */
  body?: ReactNode;
  onConfirm: () => unknown;
  /** What the cancel button does beside closing the question. */
  onCancel?: () => void;
  /** What the confirm button says while `onConfirm` runs. The question stays for that long, and takes no other answer. */
  runningLabel?: string;
  /** For another try, when `onConfirm` hasn't answered `true`. */
  staysOnFailure?: boolean;
};

/**
 * A question before something is done, which closes by itself. What it is asked about decides its words:
 *
 *     const question = useQuestion((member: StaffMember) => ({
 *       title: 'Remove staff?',
 *       body: `${member.full_name} will lose access to this academy.`,
 *       confirmLabel: 'Remove',
 *       onConfirm: () => removal.run(member),
 *     }));
 *     return <><Button onPress={() => question.ask(member)}>REMOVE</Button>{question.element}</>;
 */
export function useQuestion<Subject = void>(describe: (subject: Subject) => Question) {
  const [asked, setAsked] = useState<{ subject: Subject; isOpen: boolean }>();
  const [isRunning, setIsRunning] = useState(false);
  const close = () => setAsked((latest) => latest && { ...latest, isOpen: false });

  const draw = (subject: Subject, isOpen: boolean) => {
    const { body, runningLabel, staysOnFailure, onConfirm, onCancel, ...dialog } = describe(subject);
    const confirm = async () => {
      if (isRunning) return;
      if (!runningLabel) {
        close();
        onConfirm();
        return;
      }
      setIsRunning(true);
      const isDone = await onConfirm();
      setIsRunning(false);
      if (isDone === true || !staysOnFailure) close();
    };
    const cancel = (act?: () => void) => () => {
      if (isRunning) return;
      close();
      act?.();
    };
    return (
      <ConfirmationDialog
        {...dialog}
        visible={isOpen}
        confirmLabel={(isRunning && runningLabel) || dialog.confirmLabel}
        onConfirm={() => void confirm()}
        onCancel={cancel(onCancel)}
        onClose={cancel()}
      >
        {body}
      </ConfirmationDialog>
    );
  };

  return {
    ask: (subject: Subject) => setAsked({ subject, isOpen: true }),
    element: asked && draw(asked.subject, asked.isOpen),
  };
}
