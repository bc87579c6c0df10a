import { type AcademyOnboardingStatus } from './academy';
import { type PaymentStatus } from './payment';
import { type PlayerGender } from './player';

/** The backend alone closes and completes tournaments. */
export type TournamentStatus = 'draft' | 'published' | 'closed' | 'completed' | 'cancelled';

export type TournamentFormat = 'knockout' | 'round_robin' | 'league' | 'group_stage_plus_knockout';

export type TournamentGenderCategory = 'male' | 'female' | 'mixed' | 'open';

/** A tournament as everyone sees it. Sports and game formats are ids of the `TournamentCatalog`. */
export type Tournament = {
  id: string;
  academy_id: string;
  name: string;
  description: string | null;
  venue: string;
  sport_type: string;
  /** The game format: a `TournamentType` of the sport. */
  tournament_type: string;
  /** How the matches are arranged. */
  format: TournamentFormat;
  /** "U12", "Open" or whatever else the organiser's catalogue offers. */
  age_category: string;
  /** Empty in a draft that has none yet. */
  gender_category: TournamentGenderCategory | '';
  min_players_per_entry: number;
  max_players_per_entry: number;
  min_squad_size: number | null;
  max_squad_size: number | null;
  substitute_limit: number | null;
  /** "YYYY-MM-DD", or an instant. */
  registration_opens_at: string | null;
  /** "YYYY-MM-DD", or an instant. */
  registration_closes_at: string | null;
  /** "YYYY-MM-DD"; empty in a draft that has none yet. */
  start_date: string;
  /** "YYYY-MM-DD"; empty in a draft that has none yet. */
  end_date: string;
  registration_fee_minor: number;
  currency_code?: string | null;
  /** The most entries; null for no limit. */
  capacity: number | null;
  status: TournamentStatus;
  eligibility_rules_json: EligibilityRules | null;
  scoring_rules_json: { summary?: string } | null;
  venue_details_json: VenueDetails | null;
  cover_image_url: string | null;
  published_at: string | null;
  /** Those that are registered: who has yet to pay takes nobody's place. */
  active_entry_count: number;
};

/** A tournament as its organisers see it. */
export type ManageableTournament = Tournament & {
  captured_payment_count: number;
  pending_payment_count: number;
  /** What cancelling it would give back. */
  refundable_amount_minor: number;
};

export type EligibilityRules = {
  derived_from_tournament_type?: string;
  academy_status?: AcademyOnboardingStatus;
  registration_fields?: RegistrationField[];
  summary?: string;
};

export type VenueDetails = {
  court_details?: string | null;
  full_address?: string | null;
  organizer_name?: string | null;
  phone?: string | null;
  draft_mode?: boolean;
  entry_count?: number;
  /** The organiser's answer to a `CreationField`, under its name. */
  [creationField: string]: unknown;
};

/** What a tournament asks each entry for, beyond its players. */
export type RegistrationField = {
  name: string;
  label?: string;
  /** Text when missing. */
  type?: 'text' | 'boolean' | 'select' | 'multi_select';
  options?: string[];
  required?: boolean;
  help_text?: string;
};

/** The answers to the `RegistrationField`s, by name. */
export type EntryDetails = Record<string, boolean | string | string[]>;

/** A tournament to be created, or to replace the stored one as a whole. */
export type TournamentDetails = Pick<
  Tournament,
  | 'name'
  | 'venue'
  | 'sport_type'
  | 'tournament_type'
  | 'format'
  | 'age_category'
  | 'gender_category'
  | 'min_players_per_entry'
  | 'max_players_per_entry'
  | 'substitute_limit'
  | 'start_date'
  | 'end_date'
  | 'registration_fee_minor'
> & {
  description?: string;
  min_squad_size?: number;
  max_squad_size?: number;
  registration_opens_at?: string;
  registration_closes_at?: string;
  capacity?: number;
  eligibility_rules_json?: EligibilityRules;
  scoring_rules_json?: { summary?: string };
  venue_details_json?: VenueDetails;
  /** A save publishes a draft, and leaves everything else as it stands. */
  status: 'draft' | 'published' | 'closed';
};

/** What organisers choose from. */
export type TournamentCatalog = {
  sports: CatalogSport[];
  age_categories?: string[];
};

export type CatalogSport = {
  /** "table_tennis": not a `SportId`, and perhaps none of the app's own sports. */
  id: string;
  name: string;
  tournament_types: TournamentType[];
};

/** A game format, such as doubles. */
export type TournamentType = {
  id: string;
  name: string;
  /** The kind of entry. */
  registration_unit: string;
  min_players_per_entry: number;
  max_players_per_entry: number;
  min_squad_size: number | null;
  max_squad_size: number | null;
  substitute_limit: number | null;
  gender_category: TournamentGenderCategory;
  /** What else the organiser may choose; `gender_category` alone when there is none. */
  allowed_gender_categories?: TournamentGenderCategory[];
  creation_fields?: CreationField[];
};

/** What a game format asks the organiser for. */
export type CreationField = {
  /** The key of the answer in the `VenueDetails`. */
  name: string;
  label?: string;
  /** Text when missing. */
  type?: 'text' | 'select' | 'multi_select';
  options?: string[];
  /** Only false makes it optional. */
  required?: boolean;
};

export type TournamentRegistrationStatus = 'pending_payment' | 'pending_cash_approval' | 'registered' | 'cancelled';

/** A team waits for its players first. */
export type TournamentEntryStatus = 'pending_team_confirmation' | TournamentRegistrationStatus;

/** A player who takes part alone. */
export type TournamentRegistration = {
  id: string;
  player_id: string;
  status: TournamentRegistrationStatus;
  /** 0 when nothing is to be paid. */
  amount_due_minor: number;
  payment_transaction_id: string | null;
};

/** A team. */
export type TournamentEntry = {
  id: string;
  captain_player_id: string;
  team_name: string | null;
  status: TournamentEntryStatus;
  payment_transaction_id: string | null;
  /** With those who declined and whose invitation was withdrawn. */
  participants: EntryParticipant[];
};

export type NewTournamentEntry = {
  captain_player_id: string;
  team_name?: string;
  entry_details_json?: EntryDetails;
  captain_details_json?: EntryDetails;
};

export type ParticipantStatus = 'pending' | 'accepted' | 'declined' | 'cancelled';

/** A player of a team, and the invitation that brought the player there. */
export type EntryParticipant = {
  /** The invitation's id. */
  id: string;
  player_id: string;
  player_name: string;
  player_gender: PlayerGender | null;
  player_is_minor: boolean;
  /** "YYYY-MM-DD" */
  player_date_of_birth: string | null;
  player_profile_image_url: string | null;
  /** "captain", or another one. */
  role: string;
  status: ParticipantStatus;
};

export type ParticipationState = 'registered' | 'payment_due' | 'cash_approval_pending' | 'in_progress';

export type MyTournamentItem = {
  tournament: Tournament;
  participation_state: ParticipationState;
};

/** A team or a single player, as the organisers see them. The backend may not say how one stands. */
export type ManagedEntry = {
  id: string;
  entry_type: 'team' | 'individual';
  display_name: string;
  status?: TournamentEntryStatus | null;
  payment_status?: PaymentStatus | 'not_required' | null;
  participant_count: number;
  participants?: { player_id: string; player_name: string; profile_image_url: string | null }[] | null;
  /** For an entry without `participants`. */
  participant_names?: string[] | null;
};

export type TournamentCancelResult = {
  tournament: ManageableTournament;
  refunded_amount_minor: number;
};
