import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { type ManageableTournament, type TournamentDetails } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { createOnce } from '@/core/data/createOnce';
import { createMerge } from '@/core/data/mergeDetails';

import { gameOf, type Offer, sportsFor } from './gameFormats';
import { setupComplaint } from './setupChecks';
import { tournamentDetails, tournamentFieldsOf, type TournamentFields, type TournamentForm } from './tournamentForm';

/** By these a tournament is found again whose answer got lost. */
type Traits = Pick<
  TournamentDetails,
  'name' | 'venue' | 'sport_type' | 'tournament_type' | 'format' | 'age_category' | 'registration_fee_minor'
>;

type Saving = {
  entered: TournamentForm;
  /** What the form showed at first. */
  shown: TournamentForm;
  target: TournamentDetails['status'];
  /** Whether the form showed a published tournament. */
  wasPublished: boolean;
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
  const create = createOnce<Traits, ManageableTournament>();
  const merge = createMerge<TournamentFields>();
  let knownId = tournamentId;

  return async ({ entered, shown, target, wasPublished, offer, academyId, accessToken }: Saving): Promise<Saved> => {
    const newest = knownId ? await tournamentApi.getManageable(knownId, accessToken) : undefined;
    const isDraft = !newest || newest.status === 'draft';
    // What others have changed meanwhile stays, also when they have taken the tournament back. What this form has created
    // is its own.
    const form = newest && tournamentId ? merge(tournamentFieldsOf(newest), shown, entered) : entered;
    const status = wasPublished && isDraft ? 'draft' : target;

    const sports = sportsFor(offer, newest);
    const known = {
      type: gameOf(sports, form).type,
      hasCover: Boolean(entered.cover ?? newest?.cover_image_url),
      announced: isDraft ? undefined : tournamentFieldsOf(newest),
    };
    // Put together, their changes and these may not fit.
    const complaint = setupComplaint(form, known, status);
    if (complaint) throw new ApiError(complaint.message, 409);
    const details = tournamentDetails(form, sports, status, newest);
    if (!details) throw new Error('There is no game format.');

    const first: TournamentDetails = { ...details, status: isDraft ? 'draft' : status };
    const update = (id: string) => tournamentApi.update(id, first, accessToken);
    const { name, venue, sport_type, tournament_type, format, age_category, registration_fee_minor } = details;
    let tournament = knownId
      ? await update(knownId)
      : await create(
          { name, venue, sport_type, tournament_type, format, age_category, registration_fee_minor },
          {
            list: () => tournamentApi.listForAcademy(academyId, accessToken),
            create: () => tournamentApi.create(academyId, first, accessToken),
            update,
          },
        );
    const { id } = tournament;
    knownId = id;

    if (entered.cover) {
      const { contentType: content_type, base64: image_base64 } = entered.cover;
      try {
        tournament = await tournamentApi.uploadCoverImage(id, { content_type, image_base64 }, accessToken);
      } catch (reason) {
        return { tournament, coverFailure: errorText(reason, 'The cover image could not be uploaded.') };
      }
    }
    if (first.status !== status) tournament = await tournamentApi.update(id, details, accessToken);
    return { tournament };
  };
}
