import { StyleSheet, View } from 'react-native';

import { useLogOut } from '@/accounts/shared/useLogOut';
import { academyApi } from '@/core/api/academyApi';
import { staffApi } from '@/core/api/staffApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { openAcademy } from '@/core/session/openAcademy';
import { hasAcademyPermission, isAcademyManager } from '@/core/session/roles';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { TextLink } from '@/ui/button/TextLink';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { FormError } from '@/ui/form/FormError';
import { StateCard } from '@/ui/loading/StateCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { LogoMark } from '@/ui/text/LogoMark';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { AcademySummary } from './AcademySummary';
import { applicationStatusOf } from './applicationStatus';
import { useWithdrawal } from './useWithdrawal';

const UNKNOWN = 'Unable to refresh review status.';

/** Where a partner waits until the academy opens, or opens again. */
export function AcademyUnderReviewScreen() {
  const { session } = useAuth();
  if (!session) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Partner login needed"
          body="Sign in with your academy owner account to view review status."
          actionLabel="Login"
          actionIcon="login"
          actionHref="/sign-in"
        />
      </AppScreen>
    );
  }
  if (!session.academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="office-building-plus-outline"
          title="No academy submitted yet"
          body="Register your academy first. Once submitted, Kevrando admin will review the details."
          actionLabel="Register academy"
          actionIcon="arrow-right"
          actionHref="/register"
        />
      </AppScreen>
    );
  }
  return <Application key={session.academyId} session={session} academyId={session.academyId} />;
}

function Application({ session, academyId }: { session: AuthSession; academyId: string }) {
  const changeSession = useSessionChange();
  const logOut = useLogOut();
  const { accessToken, academyOnboardingStatus: status } = session;
  const academyName = session.academyName || 'Your academy';
  const { icon, title, badge, text, edit, isOver } = applicationStatusOf(session);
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
          <LogoMark size={36} framed={false} />
          <Text look="sectionTitle" style={styles.grow}>
            KEVRANDO
          </Text>
          <IconButton framed icon="logout-variant" label="Log out" onPress={logOutQuestion.ask} />
        </View>
        <View role="status" style={styles.status}>
          <View style={styles.icon}>
            <Icon name={icon} size={44} color={colors.lime} />
          </View>
          <Text role="heading" look="display" style={styles.centred}>
            {title}
          </Text>
          <Tag tone={isOver || isRejected || status === 'suspended' ? 'danger' : 'accent'}>{badge}</Tag>
          <Text look="body" style={styles.centred}>
            {text}
          </Text>
        </View>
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
        {!isOver && (
          <>
            <View style={styles.bars}>
              {['Owner', 'Academy', 'Sports', 'Location', 'Review'].map((step) => (
                <View key={step} style={[styles.bar, step === 'Review' && styles.lit]} />
              ))}
            </View>
            <LabelText color="muted" style={styles.centred}>
              {status === 'suspended' ? 'Workspace access paused' : 'Step 5 of 5'}
            </LabelText>
          </>
        )}
      </AppScreen>
      {logOutQuestion.element}
      {withdrawal.element}
    </>
  );
}

const styles = StyleSheet.create({
  brand: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  status: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.lg },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 88,
    borderWidth: 1,
    borderColor: colors.limeMuted,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  centred: { textAlign: 'center' },
  bars: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  bar: { width: 28, height: 4, borderRadius: radius.sm, backgroundColor: colors.surfaceMuted },
  lit: { backgroundColor: colors.lime },
});
