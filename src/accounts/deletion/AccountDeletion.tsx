/*
 * Leads the user through deleting the account of the current session. A preview is loaded first,
 * and the form for the password and the confirming word appears only if that preview allows the
 * deletion. Submitting checks the entries, then opens a question, and only its confirmation starts
 * the deletion. One reload serves pulling to refresh, the retry after a failed load, and the
 * deletion itself.
 */
import { type ReactNode } from 'react';

import { CurrentPasswordField } from '@/accounts/shared/CurrentPasswordField';
import { authApi } from '@/core/api/authApi';
import { useFields } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { type AuthSession } from '@/core/session/authSession';
import { Button } from '@/ui/button/Button';
import { MenuSection } from '@/ui/card/MenuSection';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { AppScreen } from '@/ui/screen/AppScreen';

import { deletionComplaint } from './deletionForm';
import { DeletionPreviewCards } from './DeletionPreviewCards';
import { useDeletion } from './useDeletion';

/** Tells what will be lost and what is in the way, before it asks for anything. */
export function AccountDeletion({ header, session }: { header: ReactNode; session: AuthSession }) {
  const { accessToken } = session;
  // The access token is the only dependency, so a session with another token gets a preview of its
  // own.
  const {
    data: preview,
    isLoading,
    error: loadError,
    reload,
  } = useLoad(authApi.getDeletionPreview, [accessToken], {
    failure: 'Unable to check account deletion requirements.',
  });
  const { fields, values } = useFields({ password: '', word: '' });
  // Takes reload so that a 409 from the deletion can bring the blockers on this screen up to date.
  const deletion = useDeletion(accessToken, reload);
  // One place shows both kinds of error, and that of the deletion goes first. As long as there is
  // no preview, the failure card shows loadError instead.
  const error = deletion.error ?? loadError;
  const question = useQuestion(() => ({
    destructive: true,
    title: 'Delete your Kevrando account?',
    body: 'This removes your login and personal account data immediately. This action cannot be undone.',
    confirmLabel: 'Delete permanently',
    // Reads the password at the moment of confirming, so it isn't copied into the question when
    // that opens.
    onConfirm: () => deletion.run(values().password),
  }));

  // Serves the form's submit and the button alike. With a password that passes and the word
  // 'delete', the complaint about the word is shown and the question stays closed.
  const ask = () => {
    const complaint = deletionComplaint(values(), preview);
    // Runs with undefined too, when the entries are in order, so that the complaint of an earlier
    // try is replaced.
    deletion.say(complaint);
    if (!complaint) question.ask();
  };

  // The form is taken away while isLoading is true, even with a preview on the screen, so nobody
  // confirms on a preview that is being replaced. The entries belong to useFields above, not to
  // the fields that disappear. If the new preview no longer allows the deletion, the error moves
  // to the FormError below the form's section.
  return (
    <AppScreen header={header} onRefresh={reload} refreshing={isLoading}>
      <Notice tone="danger" title="This permanently deletes your Kevrando account">
        You will lose access immediately. This cannot be undone.
      </Notice>
      {!preview && isLoading && (
        <StateCard
          icon="account-search-outline"
          title="Checking account details"
          body="Kevrando is checking what can be removed and which records must be retained."
        />
      )}
      {!preview && !isLoading && (
        <FailureCard
          title="Could not load deletion details"
          reason={loadError || 'Check your connection and try again.'}
          onRetry={reload}
        />
      )}
      {preview && <DeletionPreviewCards preview={preview} session={session} />}
      {preview?.can_delete && !isLoading && (
        <MenuSection title="Confirm deletion">
          <FormCard onSubmit={ask}>
            <CurrentPasswordField editable={!deletion.isRunning} field={fields.password} />
            <FormField
              required
              label="Type DELETE to confirm"
              placeholder="DELETE"
              autoCapitalize="characters"
              autoCorrect={false}
              editable={!deletion.isRunning}
              field={fields.word}
            />
            <FormError>{error}</FormError>
            <Button
              tone="danger"
              icon="delete-outline"
              loading={deletion.isRunning}
              loadingLabel="DELETING..."
              onPress={ask}
            >
              DELETE KEVRANDO ACCOUNT
            </Button>
          </FormCard>
        </MenuSection>
      )}
      {preview && !preview.can_delete && <FormError>{error}</FormError>}

      {question.element}
    </AppScreen>
  );
}
