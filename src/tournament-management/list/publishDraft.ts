import { type ManageableTournament, type TournamentDetails } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';

import { getTournamentDraftSetupIssue } from './managementStatus';

/** What is null stays out of a tournament that is sent. */
const given = <Value>(value: Value | null) => value ?? undefined;

const publishedDetails = (draft: ManageableTournament): TournamentDetails => ({
  name: draft.name,
  description: given(draft.description),
  venue: draft.venue,
  sport_type: draft.sport_type,
  tournament_type: draft.tournament_type,
  format: draft.format,
  age_category: draft.age_category,
  gender_category: draft.gender_category,
  min_players_per_entry: draft.min_players_per_entry,
  max_players_per_entry: draft.max_players_per_entry,
  min_squad_size: given(draft.min_squad_size),
  max_squad_size: given(draft.max_squad_size),
  substitute_limit: draft.substitute_limit,
  registration_opens_at: given(draft.registration_opens_at),
  registration_closes_at: given(draft.registration_closes_at),
  eligibility_rules_json: given(draft.eligibility_rules_json),
  scoring_rules_json: given(draft.scoring_rules_json),
  venue_details_json: given(draft.venue_details_json),
  start_date: draft.start_date,
  end_date: draft.end_date,
  registration_fee_minor: draft.registration_fee_minor,
  capacity: given(draft.capacity),
  status: 'published',
});

/**
 * Shows a draft to the players, as it is by then: the list may be older than a colleague's last change. Answers what it
 * still lacks, and then nothing is sent.
 */
export async function publishDraft(tournamentId: string, accessToken: string) {
  const stored = await tournamentApi.getManageable(tournamentId, accessToken);
  if (stored.status !== 'draft') return { tournament: stored };
  const issue = getTournamentDraftSetupIssue(stored, new Date());
  if (issue) return { tournament: stored, issue };
  return { tournament: await tournamentApi.update(tournamentId, publishedDetails(stored), accessToken) };
}
