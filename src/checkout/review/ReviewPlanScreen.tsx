import { useRouter } from 'expo-router';

import { isUuid } from '@/core/domain/isUuid';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { PlanReview } from './PlanReview';

export function ReviewPlanScreen() {
  const router = useRouter();
  const { academyId = '', planId = '', from } = useRouteParams('/review-plan');
  const backTo = (fallback: Route) => () => navigateBack(router, from, fallback);

  if (isUuid(academyId) && isUuid(planId)) {
    return (
      <PlanReview
        key={`${academyId} ${planId}`}
        academyId={academyId}
        planId={planId}
        onBack={backTo({ pathname: '/academy/[id]', params: { id: academyId } })}
      />
    );
  }
  return (
    <AppScreen>
      <ScreenHeader embedded title="REVIEW PLAN" onBack={backTo('/(player)/home')} />
      <StateCard
        icon="link-variant-off"
        title="Invalid plan link"
        body="Return to the academy and choose an available plan."
        actionLabel="Browse academies"
        actionIcon="magnify"
        actionHref="/search"
      />
    </AppScreen>
  );
}
