import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ManageablePlan } from '@/core/api/records/plan';
import { sportLabel } from '@/core/domain/sports';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { Notice } from '@/ui/form/Notice';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { spacing } from '@/ui/theme/theme';

import { getLifecycleAction, lifecycle } from './planLifecycle';
import { PlanList } from './PlanList';
import { previewOf } from './planPreview';
import { PlanPreviewModal } from './PlanPreviewModal';
import { needsSchedule } from './planTexts';
import { ScheduleWarning } from './ScheduleWarning';
import { usePlanLifecycle } from './usePlanLifecycle';
import { usePlans } from './usePlans';

/** What an academy sells. Its managers change the plans here; its coaches see them. */
export function PartnerPlansScreen() {
  const { session } = useAuth();
  const { academyId } = session ?? {};
  if (session && academyId) return <Plans key={academyId} session={{ ...session, academyId }} />;
  return (
    <AppScreen>
      {session ? (
        <StateCard
          icon="office-building-outline"
          title="Join an academy to access plans"
          body="Academy plans become available after your account is linked to an academy."
          actionLabel="Activate invite"
          actionHref="/staff-activate"
        />
      ) : (
        <StateCard
          icon="lock-outline"
          title="Academy login needed"
          body="Log in with an academy owner or admin account to manage plans."
          actionLabel="Login"
          actionHref="/sign-in"
        />
      )}
    </AppScreen>
  );
}

function Plans({ session }: { session: AuthSession & { academyId: string } }) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-plans');
  const { academyId } = session;
  const alert = useTopAlert();
  const catalogue = usePlans(session);
  const { plans, isManager } = catalogue;
  const planWith = (id: string | undefined) => plans?.find((plan) => plan.id === id);

  const [previewedId, setPreviewedId] = useState<string>();
  const previewed = planWith(previewedId);
  const closePreview = () => setPreviewedId(undefined);

  /** Of the plan that was saved last, while nobody can enroll in it. */
  const [savedId, setSavedId] = useState<string>();
  const saved = planWith(savedId);

  const change = usePlanLifecycle({
    session,
    alert,
    onChange: (planId, changed) => {
      if (changed) {
        catalogue.take(changed);
        setSavedId(planId);
      } else catalogue.drop(planId);
    },
  });
  const askToChange = (plan: ManageablePlan) => {
    closePreview();
    change.ask(plan);
  };

  return (
    <>
      <AppScreen onRefresh={catalogue.reload} refreshing={catalogue.isLoading}>
        <ScreenHeader
          embedded
          title="TRAINING PLANS"
          onBack={() => navigateBack(router, from, '/(coach)/home')}
          rightSlot={
            <View style={styles.buttons}>
              {isManager && (
                <IconButton
                  framed
                  icon="calendar-sync-outline"
                  size={20}
                  label="Adjust validity for all active plans"
                  href={{ pathname: '/partner-validity-adjustment', params: { scope: 'academy', academyId } }}
                />
              )}
              <PartnerNotificationButton />
            </View>
          }
        />
        {saved && needsSchedule(saved) && (
          <ScheduleWarning
            plan={saved}
            title="Plan saved - schedule required"
            canCreate={isManager}
            action={
              <IconButton
                icon="close"
                size={18}
                label="Dismiss schedule reminder"
                onPress={() => setSavedId(undefined)}
              />
            }
          >
            {`Add an active ${sportLabel(saved.sport_type)} batch to open enrollment.`}
          </ScheduleWarning>
        )}
        {!isManager && (
          <Notice icon="eye-outline" title="View only">
            Plan management is controlled by the academy owner or admin.
          </Notice>
        )}
        {(!plans || catalogue.error !== undefined) && (
          <LoadCard load={catalogue} loading="Loading plans" failure="Could not load plans" />
        )}
        {plans && <PlanList plans={plans} isManager={isManager} onPreview={({ id }) => setPreviewedId(id)} />}
      </AppScreen>
      <PlanPreviewModal preview={previewed && previewOf(previewed)} onClose={closePreview}>
        <Button tone="ghost" onPress={closePreview}>
          Close
        </Button>
        {isManager && previewed && (
          <Button
            tone={getLifecycleAction(previewed) === 'reactivate' ? 'outline' : 'danger'}
            disabled={change.isRunning}
            onPress={() => askToChange(previewed)}
          >
            {lifecycle[getLifecycleAction(previewed)].label}
          </Button>
        )}
      </PlanPreviewModal>
      {isManager && change.element}
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: spacing.sm } });
