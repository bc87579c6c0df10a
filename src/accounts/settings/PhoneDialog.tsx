/*
 * Replaces the mobile number of an account in a single step, confirmed by the current password and
 * without a code. Both inputs are checked, the number is sent in its normalized form, and the
 * returned account goes to the caller.
 */
import { CurrentPasswordField, passwordComplaint } from '@/accounts/shared/CurrentPasswordField';
import { authApi } from '@/core/api/authApi';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { Button } from '@/ui/button/Button';
import { PhoneField } from '@/ui/form/contactFields';
import { FormError } from '@/ui/form/FormError';

import { type AccountChangeProps, AccountDialog } from './AccountDialog';

/** Changes the mobile number at once. */
export function PhoneDialog({ isOpen, account, accessToken, onChange, onDone, onClose }: AccountChangeProps) {
  // The present number is filled in, or nothing where the account has none. The password has to be
  // typed each time the dialog is set up.
  const { fields, values } = useFields({ phone: account?.phone ?? '', password: '' });
  const { run, isRunning, error } = useAction(
    async () => {
      const { phone, password } = values();
      // The `!` holds because the check below runs the same normalization and refuses a number for
      // which it yields nothing.
      onChange(await authApi.updatePhone(normalizeIndianMobile(phone)!, password, accessToken));
      return 'Mobile number updated.';
    },
    {
      // The number comes first: the password is looked at only when the number can be normalized,
      // so one complaint is shown at a time.
      check: () =>
        normalizeIndianMobile(values().phone)
          ? passwordComplaint(values().password)
          : 'Enter a valid Indian mobile number.',
      failure: 'Unable to save your mobile number.',
      onDone,
      newsAfterLeaving: (news) => news,
    },
  );
  // While the change is on its way both fields are locked and closing does nothing, so what is on
  // screen stays what was sent.
  return (
    <AccountDialog
      isOpen={isOpen}
      icon="phone-outline"
      title="Change mobile number"
      closeLabel="Close contact update"
      onClose={() => !isRunning && onClose()}
      onSubmit={run}
    >
      <PhoneField editable={!isRunning} field={fields.phone} />
      <CurrentPasswordField editable={!isRunning} field={fields.password} />
      <FormError>{error}</FormError>
      <Button icon="check" loading={isRunning} onPress={run}>
        Save mobile number
      </Button>
    </AccountDialog>
  );
}
