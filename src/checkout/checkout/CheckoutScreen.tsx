import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { ClosureCard } from '@/checkout/shared/ClosureCard';
import { getAcademyClosure } from '@/core/domain/academyClosure';
import { isUuid } from '@/core/domain/isUuid';
import { navigateBack, replaceRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { Button } from '@/ui/button/Button';
import { FormError } from '@/ui/form/FormError';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen, FOOT_ROOM } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CheckoutBar } from './CheckoutBar';
import { PaymentMethodChoice } from './PaymentMethodChoice';
import { PlanSummary } from './PlanSummary';
import { cashRequestRoute } from './resultRoutes';
import { useCheckout } from './useCheckout';

export function CheckoutScreen() {
  const router = useRouter();
  const { academyId, planId } = useRouteParams('/checkout');
  // Another plan is another purchase.
  if (academyId && planId && isUuid(academyId) && isUuid(planId)) {
    return <Checkout key={`${academyId} ${planId}`} academyId={academyId} planId={planId} />;
  }
  return (
    <AppScreen>
      <ScreenHeader embedded title="PAYMENT" onBack={() => navigateBack(router, undefined, '/(player)/home')} />
      <StateCard
        icon="link-variant-off"
        title="Invalid checkout link"
        body="Return to the academy and choose an available plan."
        actionLabel="Browse academies"
        actionIcon="magnify"
        actionHref="/search"
      />
    </AppScreen>
  );
}

function Checkout(params: { academyId: string; planId: string }) {
  const router = useRouter();
  const checkout = useCheckout(params.academyId, params.planId);
  const { offer, academy, plan, player, existing, conflict, taken } = checkout;

  /** Why there is nothing to buy any more. What was paid for is still confirmed. */
  const closure = academy && !plan && !taken ? getAcademyClosure(academy) : undefined;

  const openExistingCheckoutState = () => {
    if (existing?.kind === 'cash_request') {
      replaceRoute(router, cashRequestRoute(existing.enrollment, existing.payment, player?.full_name));
    } else {
      replaceRoute(router, { pathname: '/(player)/my-plan', params: { filter: 'active' } });
    }
  };
  const myPlans = (filter: 'pending' | 'active'): Route => ({
    pathname: '/(player)/my-plan',
    params: { filter, from: { pathname: '/checkout', params } },
  });

  /** Who is chosen there comes back here. */
  const players: Route = { pathname: '/add-player', params: { from: { pathname: '/checkout', params } } };

  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={checkout.reload} refreshing={offer.isLoading} contentStyle={plan && styles.aboveBar}>
        <ScreenHeader
          embedded
          title="PAYMENT"
          onBack={() => navigateBack(router, undefined, { pathname: '/review-plan', params })}
        />
        {offer.isLoading && !academy && (
          <StateCard icon="timer-sand" title="Preparing payment" body="Loading academy and plan details." />
        )}
        {offer.error !== undefined && (
          <FailureCard title="Could not prepare payment" reason={offer.error} onRetry={checkout.reload} />
        )}
        {academy && plan && (
          <PlanSummary
            academy={academy}
            plan={plan}
            player={player}
            otherPlayers={checkout.mayChoosePlayer ? players : undefined}
            isPaid={Boolean(taken)}
          />
        )}
        {taken && (
          <TakenPaymentNotice
            taken={taken}
            isPaying={checkout.isPaying}
            from={{ pathname: '/checkout', params }}
            onConfirmed={checkout.openResult}
          />
        )}
        {closure !== undefined && <ClosureCard>{closure}</ClosureCard>}
        {academy && !plan && !taken && closure === undefined && (
          <StateCard
            icon="clipboard-text-off-outline"
            title="No plan selected"
            body="The selected plan is no longer active. Go back and choose an available plan."
            actionLabel="Choose plan"
            actionIcon="clipboard-text-outline"
            actionHref={{ pathname: '/academy/[id]', params: { id: academy.id } }}
          />
        )}
        {academy && plan && !taken && (
          <>
            {checkout.mustChoosePlayer && (
              <StateCard
                icon="account-question-outline"
                title="Choose a player"
                body={`${checkout.isPlayerGone ? 'The player you had chosen is no longer among your profiles. ' : ''}Choose who this plan is for.`}
                actionLabel="Choose player"
                actionIcon="account-switch-outline"
                actionHref={players}
              />
            )}
            {!player && !checkout.mustChoosePlayer && (
              <StateCard
                icon="account-plus-outline"
                title="Add player profile"
                body="Create a player profile before paying for this academy plan."
                actionLabel="Add player"
                actionIcon="plus"
                actionHref="/add-player"
              />
            )}
            <PaymentMethodChoice {...checkout} />
          </>
        )}
        {plan && !plan.has_batch_coverage && !taken && checkout.error === undefined && (
          <FormError>
            Schedules are coming soon. This plan cannot be enrolled in until an active batch is published.
          </FormError>
        )}
        {closure === undefined && <FormError>{checkout.error}</FormError>}
        {checkout.error !== undefined && conflict && (
          <Button tone="outline" href={myPlans(conflict)}>
            {conflict === 'pending' ? 'VIEW PENDING PAYMENT' : 'VIEW ACTIVE PLAN'}
          </Button>
        )}
      </AppScreen>
      {plan && !taken && <CheckoutBar {...checkout} plan={plan} openExisting={openExistingCheckoutState} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The last line can be scrolled clear of the bar.
  aboveBar: { paddingBottom: FOOT_ROOM + 40 },
});
