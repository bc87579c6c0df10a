/*
 * Joins the loaded setup, the form and the saving of a tournament into one hook for the editor
 * screen. The setup gives the form its first values and the sports to choose from. A save puts the
 * stored tournament back into the loaded setup, tells the user how it went and leaves the screen a
 * moment later. After a failed save, or when a refill is asked for, the setup is loaded again and
 * handed to the form in one of two ways.
 */
import { useState } from 'react';

import { type TournamentDetails } from '@/core/api/records/tournament';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { toSportIds } from '@/core/domain/sports';
import { type AuthSession } from '@/core/session/authSession';
import { parseOfferedSportIds } from '@/staff/shared/academySports';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { createSaving, type Saved } from './createSaving';
import { type Offer, sportsFor } from './gameFormats';
import { LOAD_FAILURE, loadSetup, type Setup } from './loadSetup';
import { newTournamentForm, tournamentFieldsOf, type TournamentForm } from './tournamentForm';
import { useLateLeave } from './useLateLeave';

export type Target = TournamentDetails['status'];

export type TournamentWorkplace = {
  academyId: string;
  /** None for a new one. */
  tournamentId: string | undefined;
  session: AuthSession;
  load: {
    data: Setup | undefined;
    isLoading: boolean;
    error?: string;
    reload: () => Promise<void>;
    put: (change: (loaded: Setup | undefined) => Setup | undefined) => void;
  };
};

/** The form of a tournament, with what there is to choose from, and the ways to save it and to fill it anew. */
export function useTournamentEditor(
  { academyId, tournamentId, session, load }: TournamentWorkplace,
  { show, showError }: Pick<ReturnType<typeof useTopAlert>, 'show' | 'showError'>,
) {
  const { accessToken, academySportType } = session;
  const leaveIn = useLateLeave();
  // Made once with the first tournamentId and kept over renders, so that successive saves go
  // through the same function.
  const [saveOnce] = useState(() => createSaving(tournamentId));

  const { catalog, academy, tournament } = load.data ?? {};
  // Undefined until the catalogue is there, which leaves the list of sports empty. An academy
  // without a known sport counts as one for tennis.
  const offer: Offer | undefined = catalog && {
    catalog,
    offered: parseOfferedSportIds(academy?.description ?? null, academy?.sport_type),
    own: toSportIds(academySportType)[0] ?? 'tennis',
  };

  const editor = useEditor<TournamentForm, [Target], Saved & { wasDraft: boolean }>(
    tournament ? { ...tournamentFieldsOf(tournament), cover: undefined } : newTournamentForm(),
    {
      save: async (entered, shown, target) => {
        // Read before the save, as the news depends on the status from before it. A new tournament
        // counts as a draft.
        const wasDraft = !tournament || tournament.status === 'draft';
        const saved = await saveOnce({
          entered,
          shown,
          target,
          wasDraft,
          mergedWith: editor.mergedWith,
          offer: offer!,
          academyId,
          accessToken,
        });
        load.put((loaded) => loaded && { ...loaded, tournament: saved.tournament });
        return { ...saved, wasDraft };
      },
      failure: 'Please check tournament details and try again.',
      // The form may have been out of date, so the stored tournament is fetched again; a new one
      // has nothing to fetch.
      onFailure: (reason) => {
        showError(reason);
        if (tournamentId) void lookAgain.run();
      },
      // A cover that failed still ends here, because the tournament itself is saved. The longer
      // delay leaves time to read the error.
      onDone: (saved) => {
        if (saved.coverFailure === undefined) show(newsOf(saved, tournamentId));
        else showError(`${saved.coverFailure} ${whatRemains(saved)}`);
        leaveIn(saved.coverFailure === undefined ? 650 : 1400);
      },
    },
  );

  const loadAnew = async () => {
    const setup = await loadSetup(academyId, tournamentId, accessToken);
    // Without a tournamentId nothing is fetched for the tournament, so the one already loaded, if
    // any, is kept.
    load.put((loaded) => ({ ...setup, tournament: setup.tournament ?? loaded?.tournament }));
    return setup.tournament && tournamentFieldsOf(setup.tournament);
  };
  /** Takes up what is stored by now, but for a new cover that waits to be uploaded. */
  const refill = useAction(loadAnew, {
    failure: LOAD_FAILURE,
    onFailure: showError,
    // The stored fields have no cover among them, so a picked one isn't overwritten by this value.
    onDone: (stored) => stored && editor.put(stored),
  });
  /** A colleague may have changed it, published it, or called it off. What is entered here stays. */
  const lookAgain = useAction(loadAnew, {
    failure: LOAD_FAILURE,
    failsQuietly: true,
    onDone: (stored) => stored && editor.takeUp({ ...stored, cover: undefined }),
  });

  return {
    ...editor,
    isRefilling: refill.isRunning,
    /** Of a new tournament nothing is stored that could take the place of what is entered. */
    refill: () => (tournamentId ? editor.giveUp(refill.run) : void refill.run()),
    sports: offer ? sportsFor(offer, tournament) : [],
  };
}

/**
 * The first message is for the step from draft to published, also when a new tournament is
 * published at once. Later saves of a published one count as changes.
 */
function newsOf({ tournament, wasDraft }: Saved & { wasDraft: boolean }, tournamentId: string | undefined) {
  if (tournament.status === 'published' && wasDraft)
    return 'Players can now discover and register for this tournament.';
  return tournamentId
    ? 'Your tournament changes have been saved.'
    : 'Tournament draft is ready in your tournament list.';
}

/**
 * Completes the message about a failed cover, by the status that the tournament has after the
 * save.
 */
const whatRemains = ({ tournament }: Saved) =>
  tournament.status === 'draft' ? 'The tournament remains a draft.' : 'The existing cover image is still in use.';
