import {
  type CatalogSport,
  type ManageableTournament,
  type TournamentDetails,
  type TournamentFormat,
  type TournamentGenderCategory,
} from '@/core/api/records/tournament';
import { formatDate, futureIso, todayIso } from '@/core/calendar';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { textOrNull } from '@/core/format';

import { divisionOf, gameOf } from './gameFormats';

/** What is stored of a tournament, as its organiser enters it. */
export type TournamentFields = {
  name: string;
  description: string;
  /** Ids of the catalogue; empty for the first ones. */
  sport: string;
  type: string;
  structure: TournamentFormat;
  ageCategory: string;
  division: TournamentGenderCategory | '';
  /** In rupees. */
  fee: string;
  capacity: string;
  /** These are days, or empty. */
  opensOn: string;
  closesOn: string;
  startsOn: string;
  endsOn: string;
  venue: string;
  courts: string;
  address: string;
  organizer: string;
  phone: string;
  /** To what the formats ask for, by the names of the questions; also those of a format that was chosen before. */
  answers: Record<string, unknown>;
};

export type TournamentForm = TournamentFields & {
  /** A new cover, until it is uploaded. */
  cover: PickedImageUpload | undefined;
};

export const newTournamentForm = (): TournamentForm => ({
  name: '',
  description: '',
  sport: '',
  type: '',
  structure: 'round_robin',
  ageCategory: 'U12',
  division: '',
  fee: '0',
  capacity: '',
  opensOn: todayIso(),
  closesOn: futureIso(7),
  startsOn: futureIso(8),
  endsOn: futureIso(9),
  venue: '',
  courts: '',
  address: '',
  organizer: '',
  phone: '',
  answers: {},
  cover: undefined,
});

const textIn = (value: unknown) => (typeof value === 'string' ? value : '');

/** Of an instant, the day on the phone's calendar. */
const dayIn = (value: unknown) => formatDate(textIn(value), 'YYYY-MM-DD').slice(0, 10);

export function tournamentFieldsOf(tournament: ManageableTournament): TournamentFields {
  const { capacity, venue_details_json } = tournament;
  const { court_details, full_address, organizer_name, phone, draft_mode: _, ...answers } = venue_details_json ?? {};
  return {
    name: textIn(tournament.name),
    description: textIn(tournament.description),
    sport: tournament.sport_type,
    type: tournament.tournament_type,
    structure: tournament.format,
    ageCategory: textIn(tournament.age_category),
    division: tournament.gender_category,
    fee: String(tournament.registration_fee_minor / 100),
    capacity: capacity ? String(capacity) : '',
    opensOn: dayIn(tournament.registration_opens_at) || todayIso(),
    closesOn: dayIn(tournament.registration_closes_at) || futureIso(7),
    startsOn: dayIn(tournament.start_date),
    endsOn: dayIn(tournament.end_date),
    venue: textIn(tournament.venue),
    courts: textIn(court_details),
    address: textIn(full_address),
    organizer: textIn(organizer_name),
    phone: textIn(phone),
    answers,
  };
}

const decimal = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Not `Number`, which also reads "0x10" and takes blanks for 0. */
export const numberIn = (text: string) => (decimal.test(text.trim()) ? Number(text) : NaN);

/** 0 where nothing is entered. */
export const feeMinor = (fee: string) => (fee.trim() ? Math.round(numberIn(fee) * 100) : 0);

/** A day that stays goes back as it came: a phone abroad reads another one from the same instant. */
const unlessKept = (day: string, stored: string | null | undefined) => (stored && dayIn(stored) === day ? stored : day);

/** None as long as there is no format to play in. */
export function tournamentDetails(
  form: TournamentFields,
  sports: CatalogSport[],
  status: TournamentDetails['status'],
  stored?: ManageableTournament,
): TournamentDetails | undefined {
  const { sport, type } = gameOf(sports, form);
  if (!sport || !type) return undefined;
  const phone = status === 'draft' ? undefined : normalizeIndianMobile(form.phone);
  return {
    name: form.name.trim(),
    description: form.description.trim() || undefined,
    venue: form.venue.trim(),
    sport_type: sport.id,
    tournament_type: type.id,
    format: form.structure,
    age_category: form.ageCategory,
    gender_category: divisionOf(type, form.division),
    min_players_per_entry: type.min_players_per_entry,
    max_players_per_entry: type.max_players_per_entry,
    min_squad_size: type.min_squad_size ?? undefined,
    max_squad_size: type.max_squad_size ?? undefined,
    substitute_limit: type.substitute_limit,
    registration_opens_at: unlessKept(form.opensOn, stored?.registration_opens_at),
    registration_closes_at: unlessKept(form.closesOn, stored?.registration_closes_at),
    start_date: form.startsOn,
    end_date: form.endsOn,
    registration_fee_minor: feeMinor(form.fee),
    capacity: form.capacity.trim() ? numberIn(form.capacity) : undefined,
    status,
    eligibility_rules_json: { derived_from_tournament_type: type.id, academy_status: 'approved' },
    venue_details_json: {
      court_details: textOrNull(form.courts),
      full_address: textOrNull(form.address),
      organizer_name: textOrNull(form.organizer),
      phone: phone ?? textOrNull(form.phone),
      ...form.answers,
      draft_mode: false,
    },
  };
}
