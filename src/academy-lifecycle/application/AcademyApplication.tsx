import { StyleSheet, View } from 'react-native';

import { useLogOut } from '@/accounts/shared/useLogOut';
import { academyApi } from '@/core/api/academyApi';
import { staffApi } from '@/core/api/staffApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { type AuthSession } from '@/core/session/authSession';
import { openAcademy } from '@/core/session/openAcademy';
import { hasAcademyPermission, isAcademyManager } from '@/core/session/roles';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { TextLink } from '@/ui/button/TextLink';
import { SectionCard } from '@/ui/card/SectionCard';
import { FormError } from '@/ui/form/FormError';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { AcademySummary } from './AcademySummary';
import { ApplicationHeading } from './ApplicationHeading';
import { applicationStatusOf } from './applicationStatus';
import { ApplicationSteps } from './ApplicationSteps';
import { useWithdrawal } from './useWithdrawal';

const UNKNOWN = 'Unable to refresh review status.';

/** How the application of an academy stands, and what can be done about it meanwhile. */
export function AcademyApplication({ session, academyId }: { session: AuthSession; academyId: string }) {
  const changeSession = useSessionChange();
  const logOut = useLogOut();
  const { accessToken, academyOnboardingStatus: status } = session;
  const academyName = session.academyName || 'Your academy';
  const standing = applicationStatusOf(session);
  const { edit, isOver } = standing;
  const isEditor = hasAcademyPermission(session, 'edit_academy_profile');
  const isUnderReview = !isOver && status === 'pending_review';
  const isRejected = !isOver && status === 'rejected';

  const academies = useLoad(staffApi.listMyAcademies, [accessToken], { failure: UNKNOWN });
  const application = useLoad(
    academyApi.getManageableDetail,
    isRejected && isAcademyManager(session) && [academyId, accessToken],
    { failure: UNKNOWN },
  );
  const reason = application.data?.kyc_notes?.trim();

  const refresh = useAction(
    () =>
      changeSession(async () => {
        if (!(await openAcademy(academyId))) {
          // The login has left it.
          const [other] = await staffApi.listMyAcademies(accessToken);
          if (other) await openAcademy(other.academy_id);
        }
        const route = startRoute();
        return route === '/academy-under-review' ? undefined : route;
      }),
    { failure: UNKNOWN },
  );
  const refreshAll = () => Promise.all([refresh.run(), academies.reload(), application.reload()]);
  const refreshError = refresh.error ?? academies.error ?? application.error;

  const withdrawal = useWithdrawal(academyId, accessToken);
  const logOutQuestion = useQuestion(() => ({
    title: 'Log out?',
    body: isOver
      ? 'You can sign in again at any time.'
      : `Your academy application will remain ${isUnderReview ? 'under review' : 'saved'}. Logging out will not cancel or change it.`,
    confirmLabel: 'Log out',
    cancelLabel: 'Stay signed in',
    onConfirm: logOut.run,
  }));

  return (
    <>
      <AppScreen onRefresh={refreshAll} refreshing={refresh.isRunning}>
        <View style={styles.brand}>
          <Icon name="flag-checkered" size={24} color={colors.lime} />
          <Text look="sectionTitle">KEVRANDO</Text>
          <IconButton framed icon="logout-variant" label="Log out" onPress={logOutQuestion.ask} style={styles.logOut} />
        </View>
        <ApplicationHeading {...standing} />
        {reason ? (
          <SectionCard icon="message-alert-outline" title="Administrator feedback">
            <Text look="value">{reason}</Text>
          </SectionCard>
        ) : null}
        <AcademySummary session={session} academyId={academyId} name={academyName} hasReference={!isOver} />
        <FormError>{withdrawal.error ?? refreshError}</FormError>
        {refreshError !== undefined && (
          <Button tone="outline" icon="refresh" onPress={refreshAll}>
            Try again
          </Button>
        )}
        {isEditor && edit && (
          <>
            <Button
              icon={isUnderReview ? 'file-eye-outline' : 'file-document-edit-outline'}
              href={{ pathname: '/register', params: { mode: 'edit', step: 1, from: '/academy-under-review' } }}
            >
              {edit}
            </Button>
            {isUnderReview && (
              <Text look="caption" style={styles.centred}>
                Saving changes submits a new version and restarts the review wait time.
              </Text>
            )}
          </>
        )}
        <Button
          tone="outline"
          icon="help-circle-outline"
          href={{
            pathname: '/support-ticket-create',
            params: {
              category: 'onboarding',
              subject: `Academy ${isOver ? 'access' : 'application'} support - ${academyName}`,
              from: '/academy-under-review',
            },
          }}
        >
          Contact support
        </Button>
        {isUnderReview && session.staffRole === 'academy_owner' && (
          <Button tone="danger" onPress={withdrawal.ask}>
            Withdraw application
          </Button>
        )}
        {/* Else only logging out would lead away from an academy that waits. */}
        {(academies.data?.length ?? 0) > 1 && (
          <TextLink
            href={{
              pathname: '/partner-more-section',
              params: { section: 'workspaces', from: '/academy-under-review' },
            }}
          >
            Your other academies
          </TextLink>
        )}
        {/* Another invitation waits in the inbox, and the account goes on. */}
        {isOver && (
          <>
            <TextLink href="/notifications">Notifications</TextLink>
            <TextLink href="/account-settings">Account settings</TextLink>
          </>
        )}
        {!isOver && <ApplicationSteps isPaused={status === 'suspended'} />}
      </AppScreen>
      {logOutQuestion.element}
      {withdrawal.element}
    </>
  );
}

const styles = StyleSheet.create({
  brand: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm, minHeight: 44 },
  logOut: { position: 'absolute', right: 0 },
  centred: { textAlign: 'center' },
});
