import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { type ManageableTournament, type TournamentDetails } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { createOnce } from '@/core/data/createOnce';

import { gameOf, type Offer, sportsFor } from './gameFormats';
import { setupComplaint } from './setupChecks';
import { tournamentDetails, tournamentFieldsOf, type TournamentForm } from './tournamentForm';

type Saving = {
  entered: TournamentForm;
  /** What the form showed at first. */
  shown: TournamentForm;
  target: TournamentDetails['status'];
  /** Whether the form showed a draft. */
  wasDraft: boolean;
  mergedWith: (newest: TournamentForm, shown: TournamentForm) => TournamentForm;
  offer: Offer;
  academyId: string;
  accessToken: string;
};

export type Saved = {
  tournament: ManageableTournament;
  /** Why its cover couldn't be uploaded. The tournament itself is saved then, and no draft has been published. */
  coverFailure?: string;
};

/**
 * Saves one tournament, a new one or that of the id, however often it is sent. One that isn't published yet stays a
 * draft until all of it has arrived, with its cover.
 */
export function createSaving(tournamentId?: string) {
  const create = createOnce<TournamentForm, ManageableTournament>();
  let knownId = tournamentId;
  /** Of a new one, what the first try has sent, or the last one that succeeded. */
  let arrived: TournamentForm | undefined;

  return async ({
    entered,
    shown,
    target,
    wasDraft,
    mergedWith,
    offer,
    academyId,
    accessToken,
  }: Saving): Promise<Saved> => {
    arrived ??= entered;
    /** What to send. What others have changed stays, where the user hasn't changed what was `known`. */
    const prepare = (newest?: ManageableTournament, known = shown) => {
      const isDraft = !newest || newest.status === 'draft';
      const form = newest ? mergedWith({ ...tournamentFieldsOf(newest), cover: undefined }, known) : entered;
      // They may have taken the tournament back. Closed registration stays closed.
      const standing = newest?.status === 'closed' && target === 'published' ? 'closed' : target;
      const status = isDraft && !wasDraft ? 'draft' : standing;

      const sports = sportsFor(offer, newest);
      const facts = {
        type: gameOf(sports, form).type,
        hasCover: Boolean(entered.cover ?? newest?.cover_image_url),
        announced: isDraft ? undefined : tournamentFieldsOf(newest),
      };
      // Put together, their changes and these may not fit.
      const complaint = setupComplaint(form, facts, status);
      if (complaint) throw new ApiError(complaint.message, 409);
      const details = tournamentDetails(form, sports, status, newest);
      if (!details) throw new Error('There is no game format.');
      return { details, first: { ...details, status: isDraft ? ('draft' as const) : status } };
    };
    const change = async (newest: ManageableTournament, known: TournamentForm) => {
      const prepared = prepare(newest, known);
      return { ...prepared, saved: await tournamentApi.update(newest.id, prepared.first, accessToken) };
    };
    const isMade = ({ name, sport_type }: ManageableTournament, sent: TournamentForm) =>
      name === sent.name.trim() && sport_type === gameOf(sportsFor(offer), sent).sport?.id;

    const make = async () => {
      const prepared = prepare();
      const made = await create(entered, {
        list: () => tournamentApi.listForAcademy(academyId, accessToken),
        isMade,
        create: async () => ({
          ...prepared,
          saved: await tournamentApi.create(academyId, prepared.first, accessToken),
        }),
        change,
      });
      // One whose answer was lost is found as it was sent.
      return 'saved' in made ? made : { ...prepared, saved: made };
    };

    const { details, first, saved } = knownId
      ? await change(await tournamentApi.getManageable(knownId, accessToken), tournamentId ? shown : arrived)
      : await make();
    let tournament = saved;
    const { id } = tournament;
    knownId = id;
    arrived = entered;

    if (entered.cover) {
      const { contentType: content_type, base64: image_base64 } = entered.cover;
      try {
        tournament = await tournamentApi.uploadCoverImage(id, { content_type, image_base64 }, accessToken);
      } catch (reason) {
        return { tournament, coverFailure: errorText(reason, 'The cover image could not be uploaded.') };
      }
    }
    if (first.status !== details.status) tournament = await tournamentApi.update(id, details, accessToken);
    return { tournament };
  };
}
