import {
  type EntryDetails,
  type EntryParticipant,
  type Tournament,
  type TournamentEntry,
} from '@/core/api/records/tournament';

export type TournamentRecord = Omit<Tournament, 'active_entry_count'>;

/** What a player who takes part alone and a team have in common. */
export type TournamentPlace = {
  id: string;
  tournament_id: string;
  created_at: string;
  cancelled_at: string | null;
};

/** A team. */
export type TournamentEntryRecord = TournamentPlace &
  Pick<TournamentEntry, 'captain_player_id' | 'team_name'> & {
    /** Since when a team of a free tournament is in. A team that has a fee to pay is in by its payment. */
    entered_at: string | null;
    /** The captain's answers to what the tournament asks. */
    details: EntryDetails;
    participants: Pick<EntryParticipant, 'id' | 'player_id' | 'role' | 'status'>[];
  };

/** A player who takes part alone. */
export type TournamentRegistrationRecord = TournamentPlace & {
  player_id: string;
  /** What the player has answered to the organiser's questions. */
  details: EntryDetails;
};
