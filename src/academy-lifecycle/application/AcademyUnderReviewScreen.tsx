import { StyleSheet, View } from 'react-native';

import { useWorkspaceRefresh } from '@/academy-lifecycle/shared/useWorkspaceRefresh';
import { useLogOut } from '@/accounts/shared/useLogOut';
import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { staffApi } from '@/core/api/staffApi';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { hasAcademyPermission } from '@/core/session/roles';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { TextLink } from '@/ui/button/TextLink';
import { Card } from '@/ui/card/Card';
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

import { applicationStatusOf, getSportMeta, getSubmissionId } from './applicationStatus';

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
  const refreshWorkspace = useWorkspaceRefresh();
  const { setActiveAcademy } = useAuth();
  const changeSession = useSessionChange();
  const logOut = useLogOut();
  const academies = useLoad(staffApi.listMyAcademies, [session.accessToken], { failure: UNKNOWN });

  const { accessToken, academyOnboardingStatus: status, academyReviewSubmissionVersion: version = 0 } = session;
  const academyName = session.academyName || 'Your academy';
  const { icon, title, badge, text, edit } = applicationStatusOf(status, version);
  const sport = getSportMeta(session.academySportType);
  const isEditor = hasAcademyPermission(session, 'edit_academy_profile');
  const isUnderReview = status === 'pending_review';

  const refresh = useAction(
    () =>
      changeSession(async () => {
        const { membership, memberships } = await refreshWorkspace(academyId, accessToken);
        // The login has left it.
        if (!membership && memberships[0]) await setActiveAcademy(memberships[0], accessToken);
        const route = startRoute();
        return route === '/academy-under-review' ? undefined : route;
      }),
    { failure: UNKNOWN },
  );
  const refreshAll = () => Promise.all([refresh.run(), academies.reload()]);
  const refreshError = refresh.error ?? academies.error;
  const withdrawal = useAction(
    async () => {
      const refreshed = async () => (await refreshWorkspace(academyId, accessToken)).membership;
      const membership = await unlessDone(
        academyApi.withdrawApplication(academyId, accessToken).then(refreshed),
        async () => {
          const found = await refreshed();
          return found?.onboarding_status === 'draft' ? found : undefined;
        },
      );
      if (!membership) throw new ApiError('The withdrawn application could not be refreshed.', 500);
    },
    { failure: 'Unable to withdraw the application. Please try again.' },
  );
  const logOutQuestion = useQuestion(() => ({
    title: 'Log out?',
    body: `Your academy application will remain ${isUnderReview ? 'under review' : 'saved'}. Logging out will not cancel or change it.`,
    confirmLabel: 'Log out',
    cancelLabel: 'Stay signed in',
    onConfirm: logOut.run,
  }));
  const withdrawalQuestion = useQuestion(() => ({
    destructive: true,
    title: 'Withdraw application?',
    body: 'Admin review will stop. Your details will stay saved as a draft, so you can edit and submit the application again later.',
    confirmLabel: 'Withdraw',
    runningLabel: 'Withdrawing...',
    cancelLabel: 'Keep in review',
    onConfirm: withdrawal.run,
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
          <Tag tone={status === 'rejected' || status === 'suspended' ? 'danger' : 'accent'}>{badge}</Tag>
          <Text look="body" style={styles.centred}>
            {text}
          </Text>
        </View>
        <Card style={styles.card}>
          <Fact label="Academy name">{academyName}</Fact>
          <View style={styles.row}>
            <View style={styles.grow}>
              <Fact label="Primary sport">{sport.name}</Fact>
            </View>
            <Icon name={sport.icon} size={26} color={colors.lime} />
          </View>
          <View style={styles.row}>
            <View style={styles.grow}>
              <Fact label={status === 'draft' ? 'Application reference' : 'Submission reference'}>
                {getSubmissionId(academyId)}
              </Fact>
            </View>
            {version > 0 && <Tag>{`V${version}`}</Tag>}
          </View>
        </Card>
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
              subject: `Academy application support - ${academyName}`,
              from: '/academy-under-review',
            },
          }}
        >
          Contact support
        </Button>
        {isUnderReview && session.staffRole === 'academy_owner' && (
          <Button tone="danger" onPress={withdrawalQuestion.ask}>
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
        <View style={styles.bars}>
          {['Owner', 'Academy', 'Sports', 'Location', 'Review'].map((step) => (
            <View key={step} style={[styles.bar, step === 'Review' && styles.lit]} />
          ))}
        </View>
        <LabelText color="muted" style={styles.centred}>
          {status === 'suspended' ? 'Workspace access paused' : 'Step 5 of 5'}
        </LabelText>
      </AppScreen>
      {logOutQuestion.element}
      {withdrawalQuestion.element}
    </>
  );
}

const Fact = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.fact}>
    <LabelText color="muted">{label}</LabelText>
    <Text look="value">{children}</Text>
  </View>
);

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
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fact: { gap: spacing.xs },
});
