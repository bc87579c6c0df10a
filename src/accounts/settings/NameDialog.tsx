/*
 * Lets somebody edit the full name of their account. The field starts with the present name, and
 * saving sends the trimmed text and passes the returned account to the caller.
 */
import { authApi } from '@/core/api/authApi';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { NameField } from '@/ui/form/contactFields';
import { FormError } from '@/ui/form/FormError';

import { type AccountChangeProps, AccountDialog } from './AccountDialog';

/**
 * The keyboard's submit and the button start the same action, so both go through the same check.
 */
export function NameDialog({ isOpen, account, accessToken, onChange, onDone, onClose }: AccountChangeProps) {
  const { fields, values } = useFields({ name: account?.full_name ?? '' });
  const { run, isRunning, error } = useAction(
    async () => {
      // The caller gets the account as the backend answered it, not the typed text.
      onChange(await authApi.updateMe({ full_name: values().name.trim() }, accessToken));
      return 'Name updated.';
    },
    {
      // Trimmed as in the request: three spaces become an empty text and are refused, while " Asha
      // " passes and is sent as "Asha".
      check: () => (values().name.trim() ? undefined : 'Enter your full name.'),
      failure: 'Unable to update your name.',
      onDone,
      newsAfterLeaving: (news) => news,
    },
  );
  // Closing is ignored while the name is being saved, and the field is locked for as long.
  return (
    <AccountDialog
      isOpen={isOpen}
      icon="account-edit-outline"
      title="Edit full name"
      closeLabel="Close name update"
      onClose={() => !isRunning && onClose()}
      onSubmit={run}
    >
      <NameField placeholder="Enter full name" editable={!isRunning} field={fields.name} />
      <FormError>{error}</FormError>
      <Button icon="check" loading={isRunning} onPress={run}>
        Save name
      </Button>
    </AccountDialog>
  );
}
