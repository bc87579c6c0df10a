/*
 * Finds the plan that the route asks for and shows either its details or a card that says why
 * there are none. usePlan turns the route parameters into a player, a history and an enrollment,
 * and the content appears once all three are there. The screen owns the alert and the options
 * menu, which sit outside the scrolling part, and hands the alert down to the content. A change to
 * a plan or a pull on the screen loads the history again.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { noPlayer } from '@/checkout/shared/noPlayer';
import { usePlan } from '@/checkout/shared/usePlan';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { IconButton } from '@/ui/button/IconButton';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { PlanDetailsContent } from './PlanDetailsContent';

/** One plan of a player: what is left of it, and all that can be done about it. */
export function PlanDetailsScreen() {
  const router = useRouter();
  const params = useRouteParams('/plan-details');
  const { playerId, history, enrollment } = usePlan(params, 'Unable to load plan details.');
  const alert = useTopAlert();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // A payment or a withdrawn cash request can change this plan while the screen stays mounted, so
  // the history must not be left as first loaded.
  useReloadAfterPlanChanges(history.reload);
  const payments = useTakenPayments();
  // A pull waits for both reloads, though the spinner follows the history alone.
  const refresh = () => Promise.all([history.reload(), payments.reload()]);

  // Undefined until player and enrollment are both known, which also disables the menu entry for
  // the full history.
  const plan = enrollment && playerId ? { playerId, enrollmentId: enrollment.enrollment_id } : undefined;
  // The way back for screens opened from here. It names My Plans as its own origin instead of
  // passing on params.from, so routes do not nest deeper with each visit.
  const from: Route = plan
    ? { pathname: '/plan-details', params: { ...plan, from: '/(player)/my-plan' } }
    : '/plan-details';

  // The order matters: an error goes first, a plan that is already there needs no card even during
  // a reload, and loading comes before the empty states so that "No plan selected" does not flash
  // up while the history is on its way.
  const state = () => {
    if (history.error !== undefined) {
      return <FailureCard title="Could not load plan" reason={history.error} onRetry={history.reload} />;
    }
    if (enrollment) return undefined;
    if (history.isLoading) return <StateCard title="Loading plan" />;
    return (
      <StateCard
        {...(playerId ? noPlan : noPlayer('A player profile is required before Kevrando can show plan details.'))}
      />
    );
  };

  return (
    <>
      <AppScreen onRefresh={playerId ? refresh : undefined} refreshing={history.isLoading}>
        <ScreenHeader
          embedded
          title="PLAN DETAILS"
          onBack={() => navigateBack(router, params.from, '/(player)/my-plan')}
          rightSlot={<IconButton icon="dots-vertical" label="Plan options" onPress={() => setIsMenuOpen(true)} />}
        />
        {state()}
        {history.data && enrollment && playerId && (
          <PlanDetailsContent
            key={enrollment.enrollment_id}
            playerId={playerId}
            history={history.data}
            enrollment={enrollment}
            from={from}
            alert={alert}
          />
        )}
      </AppScreen>
      <OptionsMenu
        visible={isMenuOpen}
        closeLabel="Close plan options"
        options={[
          {
            icon: 'clipboard-text-clock-outline',
            label: 'View my requests',
            // Requests belong to the player and not to one plan, so this entry stays enabled
            // without an enrollment.
            onPress: () => openRoute(router, { pathname: '/correction-requests', params: { playerId, from } }),
          },
          {
            icon: 'history',
            label: 'View full history',
            disabled: !plan,
            // Spreading an undefined plan adds nothing, so the route can be built even while the
            // entry is disabled.
            onPress: () => openRoute(router, { pathname: '/history', params: { ...plan, from } }),
          },
        ]}
        onClose={() => setIsMenuOpen(false)}
      />
      {alert.element}
    </>
  );
}

/**
 * The literal types are kept by "as const", so the icon names and the route still fit the props of
 * StateCard.
 */
const noPlan = {
  icon: 'clipboard-text-search-outline',
  title: 'No plan selected',
  body: 'Choose a plan from My Plans to see session balance and attendance.',
  actionLabel: 'Back to plans',
  actionIcon: 'dumbbell',
  actionHref: '/(player)/my-plan',
} as const;
