import { useState } from 'react';

import { Button } from '@/ui/button/Button';
import { FormField } from '@/ui/form/FormField';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { type SectionProps } from './sections';

/** Asks for a reason, and takes a second to save it. */
export function ReasonDialog({ alert }: SectionProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const [reason, setReason] = useState('');

  const save = () => {
    if (isSaving) return;
    if (!reason) {
      alert.showError('Give a reason for this correction.');
      return;
    }
    setIsSaving(true);
    setTimeout(() => {
      setIsSaving(false);
      setIsOpen(false);
      alert.show('Attendance corrected.');
    }, 1000);
  };

  return (
    <>
      <Button tone="ghost" onPress={() => setIsOpen(true)}>
        Give a reason
      </Button>
      <ConfirmationDialog
        visible={isOpen}
        title="Save past attendance?"
        confirmLabel={isSaving ? 'Saving...' : 'Save correction'}
        cancelLabel="Keep editing"
        onConfirm={save}
        onCancel={() => !isSaving && setIsOpen(false)}
      >
        <BodyText>2 players will be added and 1 will be removed.</BodyText>
        <FormField
          multiline
          aria-label="Reason"
          placeholder="Reason"
          value={reason}
          onChangeText={setReason}
          style={{ marginTop: spacing.sm, minHeight: 88, paddingVertical: spacing.md }}
        />
      </ConfirmationDialog>
    </>
  );
}
