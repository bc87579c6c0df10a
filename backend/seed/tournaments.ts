/*
 * Sets up the tournaments and those who take part, as events in the past. seedTournaments first
 * registers the creation of each tournament, then the entries of teams, then the players who
 * register alone, and last a payment in cash. Each step needs the one before: entries and
 * registrations look up their tournament by name, and the payment looks up its registration by the
 * words of an event. Tournaments are pushed into the state directly, while entries, answers and
 * payments go through the domain functions, under the login that acts for the player.
 */
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { gameFormat } from '@backend/domain/tournamentCatalog';
import { answerInvitation, createEntry, inviteParticipant } from '@backend/domain/tournamentEntries';
import { registerForTournament } from '@backend/domain/tournamentRegistrations';
import { type TournamentRecord } from '@backend/records/tournaments';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { children } from './families';
import { type Past } from './past';
import { actingFor, playerId } from './players';
import { seedId } from './seedId';

/**
 * Name, sport and type have no default in seedTournaments; whatever else an event leaves out is
 * filled in there.
 */
type Event = Partial<TournamentRecord> & Pick<TournamentRecord, 'name' | 'sport_type' | 'tournament_type'>;

/**
 * One object for two tournaments, so a change made in place would show in both.
 */
const inBaner = {
  full_address: '14 Sus Road, Baner, Pune 411045',
  organizer_name: 'Arjun Deshmukh',
  phone: '+91 90000 00006',
  draft_mode: false,
};

/**
 * Days are counted from the seeding, and a negative number lies in the past. Fees are in
 * hundredths of a rupee, so 250_000 is 2,500 rupees. Sports have an underscore here, as in
 * 'table_tennis', where the plans have a hyphen.
 */
const events: [AcademyKey, startsInDays: number, Event][] = [
  [
    'redClay',
    9,
    { name: 'Clay before Breakfast', sport_type: 'tennis', tournament_type: 'singles', capacity: 8, status: 'closed' },
  ],
  [
    'monsoon',
    12,
    {
      name: 'Baner Night Cup',
      sport_type: 'football',
      tournament_type: 'five_a_side',
      description: 'Five a side, two halves of fifteen minutes, and hot vada pav after the final.',
      registration_fee_minor: 250_000,
      capacity: 16,
      venue_details_json: inBaner,
    },
  ],
  [
    'nightShuttle',
    20,
    {
      name: 'Midnight Doubles',
      sport_type: 'badminton',
      tournament_type: 'doubles',
      gender_category: 'mixed',
      registration_fee_minor: 80_000,
    },
  ],
  [
    'nightShuttle',
    24,
    {
      name: 'Loop and Chop',
      sport_type: 'table_tennis',
      tournament_type: 'singles',
      format: 'group_stage_plus_knockout',
      registration_fee_minor: 35_000,
      capacity: 64,
    },
  ],
  [
    'sillyPoint',
    26,
    {
      name: 'Maidan Sixes for Schools, Colleges and Old Friends from All over the City',
      sport_type: 'cricket',
      tournament_type: 'sixes',
      age_category: 'U16',
      capacity: 12,
    },
  ],
  [
    'blueLane',
    28,
    {
      name: 'Four Lengths before Lunch',
      sport_type: 'swimming',
      tournament_type: 'freestyle',
      registration_fee_minor: 40_000,
    },
  ],
  [
    'hoopyard',
    30,
    {
      name: 'Dwarka Full Court',
      sport_type: 'basketball',
      tournament_type: 'full_court',
      format: 'round_robin',
      registration_fee_minor: 350_000,
      capacity: 8,
    },
  ],
  ['redClay', 33, { name: 'Rain-Tree Open', sport_type: 'tennis', tournament_type: 'singles', capacity: 32 }],
  [
    'nightShuttle',
    36,
    { name: 'Small Shuttles', sport_type: 'badminton', tournament_type: 'singles', age_category: 'U12' },
  ],
  [
    'nightShuttle',
    38,
    { name: 'Women Who Smash', sport_type: 'badminton', tournament_type: 'singles', gender_category: 'female' },
  ],
  ['nightShuttle', 41, { name: 'Spin City', sport_type: 'table_tennis', tournament_type: 'singles' }],
  [
    'sandline',
    44,
    { name: 'High Tide Shield', sport_type: 'volleyball', tournament_type: 'beach', status: 'cancelled' },
  ],
  ['sandline', 47, { name: 'Low Tide Fours', sport_type: 'volleyball', tournament_type: 'beach' }],
  [
    'deccan',
    52,
    {
      name: 'Kothrud Sparring Day',
      sport_type: 'martial_arts',
      tournament_type: 'sparring',
      registration_fee_minor: 50_000,
      venue_details_json: { weight_classes: ['Under 60 kg', 'Under 75 kg', 'Over 75 kg'] },
    },
  ],
  [
    'redClay',
    58,
    { name: 'Glass Box Doubles', sport_type: 'padel', tournament_type: 'doubles', gender_category: 'mixed' },
  ],
  ['deccan', 5, { name: 'Deccan Relay Day', sport_type: 'athletics', tournament_type: 'relay', status: 'draft' }],
  [
    'monsoon',
    40,
    {
      name: 'First Rain Fives',
      sport_type: 'football',
      tournament_type: 'five_a_side',
      capacity: 12,
      venue_details_json: inBaner,
      status: 'draft',
    },
  ],
  ['monsoon', -5, { name: 'Last Light League', sport_type: 'football', tournament_type: 'five_a_side' }],
];

/** When registration opens and closes, for those where it hasn't yet, or has already. */
const registrationDays: Partial<Record<string, [opens: number, closes: number]>> = {
  'Clay before Breakfast': [-10, -1],
  'Glass Box Doubles': [14, 50],
};

/**
 * Those in the last list are invited and don't answer, which also keeps their team from paying.
 */
type Team = [tournament: string, name: string, players: string[], invited?: string[]];

/** The captains first. */
const teams: Team[] = [
  [
    'Baner Night Cup',
    'Sus Road Rovers',
    ['Imran Shaikh', 'Nikhil Jadhav', 'Joel Mathew Kurian', 'Kabir Anand', 'Yash Gaikwad'],
  ],
  [
    'Baner Night Cup',
    'The Late Tackles',
    ['Zoya Sheikh', 'Kavya Nair', 'Ishita Banerjee', 'Nandini Rao', 'Tanvi Joshi'],
  ],
  [
    'Baner Night Cup',
    'Old Boys, New Knees',
    ['Manish Thakur', 'Rahul Sengupta', 'Farhan Ali Khan', 'Om Prakash Yadav', 'Bharat Solanki'],
  ],
  ['Midnight Doubles', 'Drop Shot Duo', ['Chirag Patel', 'Aditi Chauhan']],
  ['Low Tide Fours', 'Sandpipers', ['Maria Fernandes', 'Tenzin Dorjee', 'Ananya Pillai', 'Siddharth Menon']],
  ['Midnight Doubles', 'Mixed Feelings', ['Neha Kapoor', 'Kabir Anand']],
  ['Dwarka Full Court', 'Off the Glass', ['Rohan Kulkarni', 'Yash Gaikwad', 'Om Prakash Yadav'], ['Nikhil Jadhav']],
  ['Midnight Doubles', 'Night Owls', ['Sneha Gowda'], ['Rohan Kulkarni']],
];

const schools = ['Dadar', 'Byculla', 'Matunga', 'Colaba', 'Bandra', 'Sion', 'Parel', 'Worli', 'Kurla', 'Vile Parle'];
/**
 * Twelve schools with six children each, as many teams as the capacity of the tournament. The
 * slices don't overlap: the first school takes places 0 to 5 and the last 66 to 71, so the list of
 * children has to hold at least 72 names.
 */
const schoolTeams = [...schools, 'Chembur', 'Mulund'].map((school, index): Team => [
  'Maidan Sixes for Schools, Colleges and Old Friends from All over the City',
  `${school} School`,
  children.slice(index * 6, index * 6 + 6),
]);

/** They take part alone. */
const singles: [tournament: string, players: string[]][] = [
  ['Rain-Tree Open', ['Rohan Kulkarni', 'Maria Fernandes', 'Pooja Ramachandran', 'Sanjay Krishnamurthy Iyengar']],
  ['Spin City', ['Chirag Patel', 'Lalrinpuii']],
  // These have yet to pay.
  ['Loop and Chop', ['Rohan Kulkarni']],
  ['Four Lengths before Lunch', ['Zara Kapoor']],
];

/**
 * Finds a tournament by the words of the event that creates it, so the two have to stay the same,
 * and a tournament's name may be used only once.
 */
const tournamentCalled = (state: State, name: string) => recordOf(state.tournaments, seedId(`tournament ${name}`));

export function seedTournaments(state: State, { happened }: Past) {
  for (const [academy, startsInDays, event] of events) {
    // Unless registrationDays says otherwise, registration opened ten days ago and closes two days
    // before the start. With a start in 12 days it closes in 10, and with a start 5 days ago it
    // closed 7 days ago.
    const [opens, closes] = registrationDays[event.name] ?? [-10, startsInDays - 2];
    // Worked out before the event and not within it, so that the dates count from the day of the
    // seeding and not from the day on which the tournament is created.
    const dates = {
      registration_opens_at: state.clock.at(opens, '09:00'),
      registration_closes_at: state.clock.at(closes, '20:00'),
      start_date: state.clock.date(startsInDays),
      end_date: state.clock.date(startsInDays + 1),
    };
    // Twelve days ago is before registration opens anywhere, and before the first team enters.
    happened(12, '10:00', `tournament ${event.name}`, () => {
      const organiser = recordOf(state.academies, academyId(academy));
      // The sizes of teams and squads follow from sport and type, so each event has to name a pair
      // that the catalog knows.
      const { min_players_per_entry, max_players_per_entry, min_squad_size, max_squad_size, substitute_limit } =
        gameFormat(event.sport_type, event.tournament_type)!;
      // The defaults come first and the event last, so that what the event names wins: a status of
      // 'draft' replaces 'published', and a capacity of 16 replaces null, which is what an event
      // without one keeps.
      state.tournaments.push({
        id: state.newId(),
        academy_id: organiser.id,
        description: null,
        venue: organiser.branches[0]?.name ?? organiser.name,
        format: 'knockout',
        age_category: 'Open',
        gender_category: 'open',
        min_players_per_entry,
        max_players_per_entry,
        min_squad_size,
        max_squad_size,
        substitute_limit,
        registration_fee_minor: 0,
        currency_code: 'INR',
        capacity: null,
        status: 'published',
        eligibility_rules_json: null,
        scoring_rules_json: null,
        venue_details_json: null,
        cover_image_url: organiser.background_image_url,
        published_at: state.clock.instant(),
        ...dates,
        ...event,
      });
    });
  }

  // The schools come first, with the places 0 to 11. The first team enters 8 days ago, the next 7,
  // and from the seventh on all enter 2 days ago, among them all the other teams. Without the
  // lower limit, the tenth would enter tomorrow, at 8 - 9 = -1.
  for (const [index, [tournament, name, [captain, ...others], invited = []]] of [...schoolTeams, ...teams].entries()) {
    happened(Math.max(2, 8 - index), '20:15', `entry ${name}`, () => {
      const login = actingFor(state, captain!);
      const { id: tournamentId } = tournamentCalled(state, tournament);
      const team = { captain_player_id: playerId(captain!), team_name: name };
      const { id: entryId } = createEntry(state, login, tournamentId, team);
      // The captain belongs to the entry from the start, so only the others are invited, all by
      // the captain's login.
      for (const player of [...others, ...invited]) {
        const { participants } = inviteParticipant(state, login, { tournamentId, entryId }, playerId(player));
        // The player just invited is the last of the participants returned. The answer comes from
        // the login that acts for that player, which for a child is a guardian's.
        if (!invited.includes(player)) answerInvitation(state, actingFor(state, player), participants.at(-1)!.id, true);
      }
      const isFree = tournamentCalled(state, tournament).registration_fee_minor === 0;
      // Payment comes after all the answers, and only for a full team in a tournament with a fee.
      // Off the Glass and Night Owls still wait for a player, and the school teams have nothing to
      // pay, so none of them gets a payment.
      if (invited.length === 0 && !isFree) {
        capturePayment(state, startPayment(state, { tournament_entry_id: entryId }, 'razorpay'));
      }
    });
  }
  for (const [tournament, players] of singles) {
    for (const player of players) {
      // Tournament and player have to stay in this order in the name of the event, because the
      // payment in cash below finds its registration by the same words.
      happened(4, '21:00', `registration ${tournament} ${player}`, () => {
        const entrant = { player_id: playerId(player), registration_details_json: {} };
        registerForTournament(state, actingFor(state, player), tournamentCalled(state, tournament).id, entrant);
      });
    }
  }
  // Three days after the registration, which has to exist by then. The payment is started and not
  // captured, unlike those of the teams, so the place isn't paid for yet.
  happened(1, '21:30', 'cash for Four Lengths before Lunch', () => {
    const tournament_registration_id = seedId('registration Four Lengths before Lunch Zara Kapoor');
    startPayment(state, { tournament_registration_id }, 'cash');
  });
}
