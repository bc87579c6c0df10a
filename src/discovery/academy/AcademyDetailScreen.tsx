/*
 * Checks the academy id from the route, then shows the academy with its reviews, batches and
 * plans, or a card that leads back to search. What is loaded and chosen lives in
 * useAcademyProfile; the page itself holds just whether the menu is open. Choices made in the
 * sport and plan sections go back to that hook, which answers with a new sport, plan list and
 * selected plan. A selected plan brings up a price bar, whose button depends on how far the user
 * has signed in.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PlanView } from '@/core/domain/academyViews';
import { isUuid } from '@/core/domain/isUuid';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SportChoice } from '@/discovery/shared/SportChoice';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { FailureCard } from '@/ui/loading/FailureCard';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen, FOOT_ROOM } from '@/ui/screen/AppScreen';
import { PriceBar } from '@/ui/screen/PriceBar';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { AboutCard } from './AboutCard';
import { AcademyActionsMenu } from './AcademyActionsMenu';
import { AcademyHero } from './AcademyHero';
import { BatchesPreview } from './BatchesPreview';
import { PlanSection } from './PlanSection';
import { ReviewsPreview } from './ReviewsPreview';
import { useAcademyProfile } from './useAcademyProfile';
import { useSectionScroll } from './useSectionScroll';

/**
 * The key makes React mount a fresh AcademyProfile when the id or the route's sport changes. The
 * hook below it takes the route's sport as initial state, so without the key a new link would keep
 * the old sport and plan. An id that is no UUID mounts no profile at all, and so no request is
 * made for it.
 */
export function AcademyDetailScreen() {
  const router = useRouter();
  const { id, sport, section, from } = useRouteParams('/academy/[id]');
  const goBack = () => navigateBack(router, from, '/(player)/home');

  // Another academy, or another sport to begin with, is another page.
  if (isUuid(id)) return <AcademyProfile key={`${id} ${sport}`} {...{ id, sport, section }} onBack={goBack} />;
  return (
    <AppScreen>
      <ScreenHeader embedded title="ACADEMY" onBack={goBack} />
      <StateCard
        icon="link-variant-off"
        title="Invalid academy link"
        body="Return to search and choose an available academy."
        actionLabel="Browse academies"
        actionIcon="magnify"
        actionHref="/search"
      />
    </AppScreen>
  );
}

/**
 * The id has passed isUuid by now. The sport is the one the link asked for, which the academy need
 * not offer; selectSport settles that later.
 */
type AcademyProfileProps = { id: string; sport?: string; section?: 'plans'; onBack: () => void };

function AcademyProfile({ id, sport: routeSport, section, onBack }: AcademyProfileProps) {
  const router = useRouter();
  const { session } = useAuth();
  const academy = useAcademyProfile(id, routeSport);
  // selectedPlan stays undefined until the user picks a plan of the current sport that has batch
  // coverage. The bar, the room below the content and the highlighted card all follow from it, so
  // they appear and vanish together.
  const { view, sport, selectedPlan, rater } = academy;
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Waits for the end of loading, as the sections above the plans still change height until then.
  // If loading starts and ends again, the flag flips and the page scrolls to the plans once more.
  const plansScroll = useSectionScroll(section === 'plans' && !academy.isLoading);

  const open = (route: Route) => openRoute(router, route);
  // The way back that is handed to the reviews and batch pages. It carries no sport, unlike the
  // one built for the plan review below, which keeps the current sport.
  const from: Route = { pathname: '/academy/[id]', params: { id } };
  const reviewed = { academyId: id, academyName: view.name };
  // rater is undefined for a user who may not rate; spreading it then adds nothing and canRate is
  // false. Otherwise the enrollment id, player id and plan name travel along.
  const openReviews = () =>
    open({ pathname: '/academy-reviews', params: { ...reviewed, from, canRate: Boolean(rater), ...rater } });
  // Here from is the reviews page and not this one, so the rating screen is given the list of
  // reviews as its way back. The menu offers this action just when rater is set.
  const openRating = () => {
    const reviews: Route = { pathname: '/academy-reviews', params: reviewed };
    open({ pathname: '/academy-rating', params: { ...reviewed, ...rater, from: reviews } });
  };

  // The price bar is a sibling of AppScreen, not part of its content, hence the extra padding
  // while a plan is selected. The plans must stay outside the View that holds plansScroll.above,
  // because the bottom edge of that View is where the scroll ends. BatchesPreview is keyed by the
  // reload count, so a reload collapses it again. The two bars exclude each other: with a playerId
  // the button leads to the plan review, with a session but no player to adding one, and without a
  // session to signing in.
  return (
    <View style={styles.screen}>
      <AppScreen
        scrollViewRef={plansScroll.ref}
        onRefresh={academy.reload}
        refreshing={academy.isLoading}
        contentStyle={selectedPlan && styles.aboveBar}
      >
        <ScreenHeader
          embedded
          title="ACADEMY"
          onBack={onBack}
          rightSlot={
            <IconButton icon="dots-vertical" label="Open academy actions" onPress={() => setIsMenuOpen(true)} />
          }
        />
        <View ref={plansScroll.above} style={styles.above}>
          <AcademyHero academy={view} sport={sport ?? view.sport} onOpenReviews={openReviews} />
          {academy.isLoading && (
            <StateCard title="Loading academy" body="Fetching the latest academy details and active plans." />
          )}
          {academy.error !== undefined && (
            <FailureCard title="Could not load academy" reason={academy.error} onRetry={academy.reload} />
          )}
          {academy.hasLoaded && (
            <>
              <PieceBoundary piece="section">
                <AboutCard academy={view} sports={academy.sports.join(', ')} planCount={academy.planCount} />
              </PieceBoundary>
              <PieceBoundary piece="section">
                <ReviewsPreview ratings={academy.ratings} onViewAll={openReviews} />
              </PieceBoundary>
              <SportChoice sports={academy.sports} selectedSport={sport ?? ''} onSelect={academy.chooseSport} />
              <PieceBoundary piece="section">
                <BatchesPreview
                  key={academy.reloads}
                  sport={sport}
                  {...academy.batches}
                  onOpen={({ id: batchId, sport_type }) =>
                    open({
                      pathname: '/academy/[id]/batch/[batchId]',
                      params: { id, batchId, sport: sport ?? sport_type ?? '', from },
                    })
                  }
                  onViewAll={() =>
                    open({ pathname: '/academy/[id]/batches', params: { id, sport: sport ?? '', from } })
                  }
                />
              </PieceBoundary>
            </>
          )}
        </View>
        {academy.hasLoaded && (
          <>
            <HeadingText>Training Plans</HeadingText>
            <PlanSection
              plans={academy.plansOfSport}
              hasPlans={academy.planCount > 0}
              closure={academy.closure}
              selectedId={selectedPlan?.id}
              onSelect={academy.choosePlan}
            />
          </>
        )}
      </AppScreen>

      {selectedPlan && academy.playerId && (
        <EnrolBar
          plan={selectedPlan}
          label="Enroll now"
          href={{
            pathname: '/review-plan',
            params: {
              academyId: id,
              planId: selectedPlan.id,
              from: { pathname: '/academy/[id]', params: { id, sport: sport ?? '' } },
            },
          }}
        />
      )}
      {selectedPlan && !academy.playerId && (
        <EnrolBar plan={selectedPlan} label="Sign in to enroll" href={session ? '/add-player' : '/sign-in'} />
      )}
      <AcademyActionsMenu
        visible={isMenuOpen}
        canRate={Boolean(rater)}
        onClose={() => setIsMenuOpen(false)}
        onViewReviews={openReviews}
        onRate={openRating}
      />
    </View>
  );
}

type EnrolBarProps = { plan: PlanView; label: string; href: Route };

/**
 * Both states of the bar share this, so price and session count look the same before and after
 * signing in; just the label and the target differ.
 */
const EnrolBar = ({ plan, label, href }: EnrolBarProps) => (
  <PriceBar label="Selected plan" price={plan.price} note={`${plan.sessionCount} Sessions`}>
    <Button icon="lightning-bolt-outline" href={href}>
      {label}
    </Button>
  </PriceBar>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  above: { gap: spacing.lg },
  // The last card can be scrolled clear of the bar.
  aboveBar: { paddingBottom: FOOT_ROOM + 124 },
});
