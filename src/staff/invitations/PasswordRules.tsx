import { type Form, useEntered } from '@/core/data/useFields';
import { ChecklistRow } from '@/ui/card/ChecklistRow';

type Passwords = { password: string; confirmation: string };

/** What a new password has to fulfil, while it is typed. */
export function PasswordRules({ form }: { form: Pick<Form<Passwords>, 'subscribe' | 'values'> }) {
  const isLong = useEntered(form, ({ password }) => password.length >= 8);
  const isRepeated = useEntered(form, ({ password, confirmation }) =>
    confirmation ? confirmation === password : undefined,
  );
  return (
    <>
      <ChecklistRow icon={isLong ? 'check-circle' : 'circle-outline'} color={isLong ? 'lime' : 'muted'}>
        At least 8 characters
      </ChecklistRow>
      {isRepeated === true && <ChecklistRow icon="check-circle">Passwords match</ChecklistRow>}
      {isRepeated === false && (
        <ChecklistRow icon="alert-circle" color="danger">
          Passwords do not match
        </ChecklistRow>
      )}
    </>
  );
}
