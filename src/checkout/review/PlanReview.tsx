import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { ClosureCard } from '@/checkout/shared/ClosureCard';
import { academyApi } from '@/core/api/academyApi';
import { type Plan } from '@/core/api/records/plan';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { getAcademyClosure } from '@/core/domain/academyClosure';
import { academyViewOf } from '@/core/domain/academyViews';
import { sportLabel } from '@/core/domain/sports';
import { formatMoney } from '@/core/format';
import { showRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { standingLooks } from '@/payments/TakenPaymentNotice';
import { standings, unlessRefunded } from '@/payments/takenPayments';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { Button } from '@/ui/button/Button';
import { HeroCard } from '@/ui/card/HeroCard';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { PriceBar } from '@/ui/screen/PriceBar';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { Text } from '@/ui/text/Text';

import { PaymentBreakdown } from './PaymentBreakdown';
import { ReviewedPlanCard } from './ReviewedPlanCard';
import { objectionTo } from './reviewTexts';

async function loadReview(academyId: string) {
  const [academy, plans] = await Promise.all([academyApi.get(academyId), academyApi.listPlans(academyId)]);
  return { academy, plans };
}

type PlanReviewProps = { academyId: string; planId: string; onBack: () => void };

export function PlanReview({ academyId, planId, onBack }: PlanReviewProps) {
  const router = useRouter();
  const review = useLoad(loadReview, [academyId], { failure: 'Unable to load review plan details.' });
  const { isLoading, error } = review;
  const { academy, plans = [] } = review.data ?? {};
  const view = academyViewOf(academy, academyId);
  const closure = academy && getAcademyClosure(academy);
  const plan = plans.find(({ id }) => id === planId);
  const sport = plan ? sportLabel(plan.sport_type) : view.sport;
  const { playerId = '' } = useAuth().session ?? {};
  const payments = useTakenPayments();
  const paid = payments.recentFor({ plan_template_id: planId, player_id: playerId });
  /** Nobody is asked for what they have paid, unless it went back. */
  const isDue = !unlessRefunded(paid);
  const price = plan && formatMoney(plan.price_minor, plan.currency_code, 'needed');

  /** Plans change while they are looked at: only one that is still offered as it is shown goes on to its payment. */
  const check = useAction(
    async (reviewed: Plan) => {
      const latest = await loadReview(academyId);
      const objection = objectionTo(
        latest.plans.find(({ id }) => id === planId),
        reviewed,
      );
      return { latest, objection };
    },
    {
      failure: 'Unable to confirm this plan is still available.',
      failsQuietly: true,
      onDone: ({ latest, objection }) => {
        if (!objection) {
          showRoute(router, { pathname: '/checkout', params: { academyId, planId } });
          return;
        }
        review.put(latest);
        check.say(objection);
      },
    },
  );
  const reload = () => {
    check.say();
    return Promise.all([review.reload(), payments.reload()]);
  };

  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={reload} refreshing={isLoading}>
        <ScreenHeader embedded title="REVIEW PLAN" onBack={onBack} />
        <HeroCard picture={getAcademyBackgroundSource(view.imageUrl)}>
          <Tag tone="lime" icon="trophy-outline">
            {sport}
          </Tag>
          <DisplayText numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.6}>
            {view.name}
          </DisplayText>
          <BodyText>{`Reviewing your ${sport} training plan`}</BodyText>
        </HeroCard>
        {isLoading && (
          <StateCard icon="timer-sand" title="Preparing review" body="Checking the latest academy and plan details." />
        )}
        {error !== undefined && <FailureCard title="Could not load review" reason={error} onRetry={reload} />}
        {!isLoading && error === undefined && !plan && closure !== undefined && <ClosureCard>{closure}</ClosureCard>}
        {!isLoading && error === undefined && !plan && closure === undefined && (
          <StateCard
            icon="clipboard-text-off-outline"
            title="Plan unavailable"
            body="The academy may have deleted or deactivated this plan. Please choose another active plan."
            actionLabel="Choose plan"
            actionIcon="clipboard-text-outline"
            actionHref={{ pathname: '/academy/[id]', params: { id: academyId } }}
          />
        )}
        {plan && (
          <>
            <ReviewedPlanCard plan={plan} sport={sport} />
            <SectionCard icon="map-marker-outline" title="ACADEMY DETAILS">
              <View>
                <Text look="cardTitle">{view.city}</Text>
                <Text look="cardText" color="muted">{`${view.name} training venue`}</Text>
              </View>
            </SectionCard>
            {paid && <Notice {...standingLooks[paid.standing]}>{standings[paid.standing]}</Notice>}
            {isDue && <PaymentBreakdown plan={plan} sport={sport} />}
            {!plan.has_batch_coverage && (
              <Notice tone="warning" icon="calendar-clock-outline">
                Schedules are coming soon. This plan cannot be enrolled in until an active batch is published.
              </Notice>
            )}
            {check.error && <Notice tone="warning">{check.error}</Notice>}
          </>
        )}
      </AppScreen>
      {!isDue && (
        <ActionBar>
          <Button icon="arrow-right" href={{ pathname: '/checkout', params: { academyId, planId } }}>
            VIEW PAYMENT
          </Button>
        </ActionBar>
      )}
      {plan && price && isDue && (
        <PriceBar label={`${sport} plan · total\u00A0due`} price={price}>
          <Button
            icon={plan.has_batch_coverage ? 'arrow-right' : undefined}
            aria-label={`Proceed to pay for the ${sport} plan, total ${price}`}
            disabled={!plan.is_active || !plan.has_batch_coverage || isLoading || error !== undefined}
            loading={check.isRunning}
            loadingLabel="CHECKING PLAN"
            onPress={() => void check.run(plan)}
          >
            {plan.has_batch_coverage ? 'PROCEED TO PAY' : 'SCHEDULES COMING SOON'}
          </Button>
        </PriceBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
