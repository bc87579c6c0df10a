/*
 * Lets a signed-in user see and change their account: photo, name, email and phone, with ways to
 * reset the password or delete the account. One load holds the account, and each change puts its
 * result back there instead of loading again. A single piece of state says which dialog is shown
 * and whether it is open. Former academy owners get the same screen with another title, extra
 * options and no way back.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { authApi } from '@/core/api/authApi';
import { type Account } from '@/core/api/records/account';
import { IS_PARTNER_APP } from '@/core/config';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { MenuSection } from '@/ui/card/MenuSection';
import { FailureCard } from '@/ui/loading/FailureCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { useReloadAlert } from '@/ui/overlay/useReloadAlert';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { spacing } from '@/ui/theme/theme';

import { AccountIdentity } from './AccountIdentity';
import { AccountSections, deletionEntry, passwordEntry } from './AccountSections';
import { roleText } from './accountTexts';
import { EmailDialog } from './EmailDialog';
import { FormerOwnerOptions } from './FormerOwnerOptions';
import { NameDialog } from './NameDialog';
import { PhoneDialog } from './PhoneDialog';
import { useAccountPhoto } from './useAccountPhoto';

/** What belongs to the login itself, and not to a player or an academy. */
export function AccountSettingsScreen() {
  const { session, login } = useAuth();
  // A new value of login mounts the settings anew, so an open dialog and other state of the
  // earlier login are dropped.
  return session ? (
    <AccountSettings key={login} session={session} />
  ) : (
    <AppScreen>
      <SignInCard title="Login required">Log in to edit your account details.</SignInCard>
    </AppScreen>
  );
}

/**
 * The three take the same props, so one element below can render whichever is chosen.
 */
const dialogs = { name: NameDialog, email: EmailDialog, phone: PhoneDialog };

/**
 * The number counts the openings and becomes the key of the dialog.
 */
type Opening = { dialog: keyof typeof dialogs; number: number; isOpen: boolean };

/** Their academy was transferred to another owner, and they have joined no other. */
const hasNoAcademyAnyMore = ({ primaryRole, formerAcademyOwner, academyId }: AuthSession) =>
  IS_PARTNER_APP && primaryRole === 'academy_owner' && formerAcademyOwner === true && !academyId;

function AccountSettings({ session }: { session: AuthSession }) {
  const router = useRouter();
  const { from, verify } = useRouteParams('/account-settings');
  const { accessToken } = session;
  const isFormerOwner = hasNoAcademyAnyMore(session);
  const alert = useTopAlert();
  const {
    data: account,
    isLoading,
    error,
    put,
    reload,
  } = useLoad(authApi.me, [accessToken], { failure: 'Unable to load account details.', when: useIsWanted() });
  const photo = useAccountPhoto(accessToken, alert, put);

  // A closed name dialog stands here at first, as there is always one dialog rendered.
  const [opening, setOpening] = useState<Opening>({ dialog: 'name', number: 0, isOpen: false });
  // The first press on the email gives number 1, so the key goes from 'dialog 0' to 'dialog 1' and
  // the dialog mounts with fresh state. Opening the same dialog again gives 2, and nothing typed
  // before is left.
  const open = (dialog: Opening['dialog']) => setOpening({ dialog, number: opening.number + 1, isOpen: true });
  // Keeps the dialog and its number, so the same one stays mounted while it closes. It works from
  // the latest state because a dialog may call it long after the render it came from.
  const close = () => setOpening((latest) => ({ ...latest, isOpen: false }));
  const Dialog = dialogs[opening.dialog];

  // The route parameter counts only for the first render; later changes to it open nothing.
  const [awaitsVerification, setAwaitsVerification] = useState(verify === 'email');
  // This sets state while rendering, so React renders again at once. The flag has to be cleared
  // here, or each render would come back to this branch. The email dialog opens only if the email
  // is still unverified and no other dialog is open.
  if (awaitsVerification && account) {
    setAwaitsVerification(false);
    if (!account.email_verified && !opening.isOpen) open('email');
  }

  // An error goes to the alert only when an account is already shown. Without one the failure card
  // below tells the reason, and the alert gets undefined.
  useReloadAlert(account && error, alert);

  // Every dialog reports its result through this, so the screen shows the new values as soon as
  // the dialog closes.
  const change = (changed: Account) => {
    put(changed);
    close();
  };

  return (
    <>
      <AppScreen
        header={
          <ScreenHeader
            title={isFormerOwner ? 'ACCOUNT OPTIONS' : 'ACCOUNT SETTINGS'}
            onBack={
              isFormerOwner
                ? undefined
                : () => navigateBack(router, from, IS_PARTNER_APP ? '/(coach)/profile' : '/(player)/profile')
            }
          />
        }
        onRefresh={reload}
        refreshing={isLoading}
        contentStyle={styles.content}
      >
        <AccountIdentity
          name={account?.full_name || 'Kevrando account'}
          role={isFormerOwner ? 'Former academy owner' : roleText(account?.primary_role)}
          photo={account?.profile_image_url}
          change={photo}
        />
        {isFormerOwner && <FormerOwnerOptions onFailure={alert.showError} />}
        {!account && error !== undefined ? (
          <FailureCard title="Could not load account" reason={error} onRetry={reload} />
        ) : (
          <AccountSections account={account} onChange={open} />
        )}
        <MenuSection title="Security" entries={[passwordEntry(account?.email)]} />
        <MenuSection title="Account" entries={[deletionEntry]} />
      </AppScreen>
      <Dialog
        key={`dialog ${opening.number}`}
        isOpen={opening.isOpen}
        account={account}
        accessToken={accessToken}
        onChange={change}
        onDone={alert.show}
        onClose={close}
      />
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.xl } });
