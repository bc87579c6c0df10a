/*
 * Builds the fixed list of sports and the formats in which each can be played, once, when the
 * module loads. Every format passes through one helper, which fills in defaults from the id and
 * the least number of players, and a second helper groups the results under a sport. The lookup
 * finds a format by sport and type together, while the questions put to an entry are kept apart,
 * by the format's id alone.
 */
import {
  type CatalogSport,
  type CreationField,
  type RegistrationField,
  type TournamentCatalog,
  type TournamentType,
} from '@/core/api/records/tournament';
import { titleCase } from '@/core/format';

/**
 * Anything given beyond the two required values is spread last and so replaces a default. Beach
 * volleyball gives 4 and gets at most 4, as a team, since that isn't 1; five_a_side sets its own
 * maximum of 8.
 */
type Format = Partial<TournamentType> & Pick<TournamentType, 'id' | 'min_players_per_entry'>;

/** The players alone are as few as they are many, unless the format says otherwise. */
const format = ({ id, min_players_per_entry, ...details }: Format): TournamentType => ({
  id,
  name: titleCase(id),
  registration_unit: min_players_per_entry === 1 ? 'player' : 'team',
  min_players_per_entry,
  max_players_per_entry: min_players_per_entry,
  min_squad_size: null,
  max_squad_size: null,
  substitute_limit: 0,
  gender_category: 'open',
  creation_fields: [],
  ...details,
});

/**
 * One object serves tennis, badminton and table tennis, so a change made to it in place would show
 * in all three.
 */
const singles = format({
  id: 'singles',
  min_players_per_entry: 1,
  allowed_gender_categories: ['open', 'male', 'female'],
});
const doubles = format({
  id: 'doubles',
  min_players_per_entry: 2,
  allowed_gender_categories: ['male', 'female', 'mixed'],
});

const weightClasses: CreationField = {
  name: 'weight_classes',
  label: 'Weight classes',
  type: 'multi_select',
  options: ['Under 50 kg', 'Under 60 kg', 'Under 75 kg', 'Over 75 kg'],
};

const sport = (id: string, ...tournament_types: TournamentType[]): CatalogSport => ({
  id,
  name: titleCase(id),
  tournament_types,
});

export const tournamentCatalog: TournamentCatalog = {
  sports: [
    sport(
      'football',
      format({ id: 'five_a_side', min_players_per_entry: 5, max_players_per_entry: 8, substitute_limit: 3 }),
    ),
    sport('cricket', format({ id: 'sixes', min_players_per_entry: 6, max_players_per_entry: 8, substitute_limit: 2 })),
    sport('tennis', singles, doubles),
    sport('badminton', singles, doubles),
    sport('table_tennis', singles, doubles),
    sport(
      'basketball',
      format({
        id: 'full_court',
        min_players_per_entry: 5,
        min_squad_size: 7,
        max_squad_size: 10,
        substitute_limit: 5,
        allowed_gender_categories: ['open', 'male', 'female'],
      }),
    ),
    sport('volleyball', format({ id: 'beach', min_players_per_entry: 4 })),
    sport('swimming', format({ id: 'freestyle', min_players_per_entry: 1 })),
    sport('athletics', format({ id: 'relay', min_players_per_entry: 4 })),
    sport('martial_arts', format({ id: 'sparring', min_players_per_entry: 1, creation_fields: [weightClasses] })),
    sport('padel', doubles),
  ],
  age_categories: ['U12', 'U14', 'U16', 'Open', 'Senior', 'Masters'],
};

/**
 * Needs both ids, as singles is found under three sports. An unknown sport, or a type that the
 * sport lacks, such as singles in padel, gives undefined.
 */
export const gameFormat = (sportType: string, typeId: string) =>
  tournamentCatalog.sports.find(({ id }) => id === sportType)?.tournament_types.find(({ id }) => id === typeId);

/** What the tournaments of a format ask each entry. The organiser's weight classes are the choices. */
export const registrationFields: Partial<Record<string, RegistrationField[]>> = {
  sparring: [{ name: 'weight_class', label: 'Weight class', type: 'select', required: true }],
};
