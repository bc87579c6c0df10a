/*
 * Moves an account to an email address in two steps held by one dialog. First the address and the
 * current password go to the backend, and its answer is kept in state; as soon as that answer is
 * there, the dialog shows the code field instead. The code then goes back with the id of that
 * request, and the account that comes in return is handed to the caller. Each step has its own
 * action with its own running state and error, and neither lets the dialog close while it runs.
 */
import { useState } from 'react';

import { CurrentPasswordField, passwordComplaint } from '@/accounts/shared/CurrentPasswordField';
import { authApi } from '@/core/api/authApi';
import { type ContactChangeRequest } from '@/core/api/records/account';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { isVerificationCode, normalizeEmail } from '@/core/domain/contacts';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { CodeField, EmailField } from '@/ui/form/contactFields';
import { FormError } from '@/ui/form/FormError';
import { BodyText } from '@/ui/text/BodyText';
import { Text } from '@/ui/text/Text';

import { type AccountChangeProps, AccountDialog } from './AccountDialog';

/** Changes the address, or verifies the one that there is: it counts once its reader has sent back a code. */
export function EmailDialog({ isOpen, account, accessToken, onChange, onDone, onClose }: AccountChangeProps) {
  // Fixed at the first render. Confirming hands a fresh account to the caller, and a value read
  // from the prop could then turn the title from "Verify" to "Change" while the dialog is still on
  // screen.
  const [isVerified] = useState(account?.email_verified === true);
  const { fields, values, change } = useFields({ email: account?.email ?? '', password: '', code: '' });
  // Undefined means the first step. Once set, it supplies the masked destination, the id to
  // confirm with and the choice of what a submit does.
  const [request, setRequest] = useState<ContactChangeRequest>();

  // Serves the first sending and "Send new code" alike. The second sends the same address and
  // password again, so both stay in the fields after the first step.
  const sending = useAction(
    async () => {
      const { email, password } = values();
      // The `!` rests on the check below, which turns down an address that can't be normalized.
      setRequest(await authApi.requestContactChange('email', normalizeEmail(email)!, password, accessToken));
      // A code typed so far was meant for the earlier request. It is emptied only after the new
      // request has succeeded, so a failed sending leaves both the old request and the typed code
      // in place.
      change({ code: '' });
    },
    {
      // The address is judged before the password, so with both wrong only the address is
      // complained about. Undefined means that there is no complaint.
      check: () =>
        normalizeEmail(values().email) ? passwordComplaint(values().password) : 'Enter a valid email address.',
      failure: 'Unable to send verification code.',
    },
  );
  // Takes the request as an argument, which spares it the case of an undefined state.
  const confirming = useAction(
    async ({ request_id }: ContactChangeRequest) => {
      onChange(await authApi.confirmContactChange(request_id, values().code.trim(), accessToken));
      return 'Email address updated and verified.';
    },
    {
      check: () => (isVerificationCode(values().code) ? undefined : 'Enter the six-digit verification code.'),
      failure: 'Unable to verify this code.',
      onDone,
      newsAfterLeaving: (news) => news,
    },
  );
  // Both actions share one error line in the second step, where the error of confirming wins. An
  // old complaint about the code would hide a failure to send a new one, so the other action is
  // told to say nothing first.
  const send = () => {
    confirming.say();
    void sending.run();
  };
  const confirm = () => {
    sending.say();
    // The state may be undefined by its type, though the dialog offers this handler only once a
    // request is there.
    if (request) void confirming.run(request);
  };

  return (
    <AccountDialog
      isOpen={isOpen}
      icon="email-outline"
      title={isVerified ? 'Change email address' : 'Verify email address'}
      closeLabel="Close contact update"
      onClose={() => !sending.isRunning && !confirming.isRunning && onClose()}
      onSubmit={request ? confirm : send}
    >
      {request ? (
        <>
          <BodyText>Code sent to {request.masked_destination}</BodyText>
          {request.dev_verification_code && (
            <Card tone="soft">
              <Text look="label">DEV CODE</Text>
              <Text selectable look="figure">
                {request.dev_verification_code}
              </Text>
            </Card>
          )}
          <CodeField field={fields.code} />
          <FormError>{confirming.error ?? sending.error}</FormError>
          <Button icon="check" loading={confirming.isRunning} onPress={confirm}>
            Verify and update
          </Button>
          <Button tone="outline" icon="email-sync-outline" loading={sending.isRunning} onPress={send}>
            Send new code
          </Button>
        </>
      ) : (
        <>
          <EmailField
            label={isVerified ? 'New email address' : 'Email address'}
            editable={!sending.isRunning}
            field={fields.email}
          />
          <CurrentPasswordField editable={!sending.isRunning} field={fields.password} />
          <FormError>{sending.error}</FormError>
          <Button icon="send-outline" loading={sending.isRunning} onPress={send}>
            Send verification code
          </Button>
        </>
      )}
    </AccountDialog>
  );
}
