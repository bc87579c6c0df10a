/*
 * Loads an academy with its plans, ratings and batches, and works out what the page may show and
 * sell. The choice of sport and plan is the state; the sport in use, its plans and the selected
 * plan are derived from it on each render. The batches are loaded second, as they need the academy
 * and the sport.
 */
import { useState } from 'react';

import { usePlayerHistory } from '@/checkout/shared/usePlayerHistory';
import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { getAcademyClosure } from '@/core/domain/academyClosure';
import { academyViewOf, planFromApi } from '@/core/domain/academyViews';
import { uniqueSports } from '@/core/domain/sports';
import { useAuth } from '@/core/session/AuthProvider';

import { findReviewableEnrollment, planHasSport, selectSport } from './academyProfile';

/**
 * The three requests run side by side, and one failure fails the whole profile.
 */
async function loadProfile(id: string) {
  const [academy, plans, ratings] = await Promise.all([
    academyApi.get(id),
    academyApi.listPlans(id),
    academyApi.listRatings(id, 3),
  ]);
  return { academy, plans: plans.map(planFromApi), ratings };
}

/** All that an academy's page shows, and what the user chooses on it. A reload begins from the start. */
export function useAcademyProfile(id: string, routeSport?: string) {
  const { session } = useAuth();
  const [choice, setChoice] = useState<{ sport?: string; planId?: string }>({ sport: routeSport });
  const [reloads, setReloads] = useState(0);
  /** Sports that only a batch is for. */
  const [batchSports, setBatchSports] = useState<string[]>([]);

  const profile = useLoad(loadProfile, [id], { failure: 'Unable to load academy.' });
  const isReady = !profile.isLoading && profile.error === undefined;
  // During loading and after a failure the data is put aside, so the lists are empty and hasLoaded
  // is false.
  const { academy, plans = [], ratings = [] } = (isReady && profile.data) || {};
  const view = academyViewOf(academy, id);
  const sports = uniqueSports([view.sport, ...plans.map((plan) => plan.sport), ...batchSports]);
  const sport = selectSport(sports, choice.sport);

  // Adds the sports found with the batches to the choice. If a link asks for chess but the plans
  // are for football, football is loaded first; once chess is among the available sports, it
  // becomes the sport and its batches are asked for.
  const loadBatches: typeof academyApi.listPublicBatches = async (...asked) => {
    const page = await academyApi.listPublicBatches(...asked);
    setBatchSports(page.data.available_sports);
    return page;
  };
  const batches = useLoad(loadBatches, academy && sport && [id, { sport_type: sport, page_size: 3 }], {
    failure: 'Unable to load batches.',
  });
  const batchItems = batches.data?.data.items ?? [];

  const playerId = session?.playerId;
  const history = usePlayerHistory();
  const entitled = findReviewableEnrollment(history.data, id);

  const plansOfSport = plans.filter((plan) => planHasSport(plan, sport));

  return {
    view,
    isLoading: profile.isLoading,
    error: profile.error,
    ratings,

    sports,
    sport,
    // Replaces the whole choice, so the plan picked for the former sport is dropped.
    chooseSport: (chosen: string) => setChoice({ sport: chosen }),

    hasLoaded: Boolean(academy),
    closure: academy && getAcademyClosure(academy),
    planCount: plans.length,
    plansOfSport,
    selectedPlan: plansOfSport.find((plan) => plan.id === choice.planId && plan.hasBatchCoverage),
    choosePlan: (planId: string) => setChoice({ ...choice, planId }),

    batches: {
      items: batchItems,
      total: batches.data?.meta?.total ?? batchItems.length,
      isLoading: profile.isLoading || batches.isLoading,
      error: batches.error,
    },

    playerId,
    /** What the rating screen needs of a player who may rate the academy. */
    rater:
      entitled && playerId
        ? { enrollmentId: entitled.enrollment_id, playerId, planName: entitled.plan_name }
        : undefined,

    reloads,
    // The history reloads on its own; the returned promise is that of the profile.
    reload: () => {
      setChoice({ sport: routeSport });
      setReloads(reloads + 1);
      setBatchSports([]);
      void history.reload();
      return profile.reload();
    },
  };
}
