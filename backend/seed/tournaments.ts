import { type Tournament } from '@/core/api/records/tournament';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { seedId } from './seedId';

type Event = Partial<Tournament> & Pick<Tournament, 'name' | 'sport_type' | 'tournament_type'>;

const events: [AcademyKey, startsInDays: number, Event][] = [
  [
    'monsoon',
    12,
    {
      name: 'Baner Night Cup',
      sport_type: 'football',
      tournament_type: 'five_a_side',
      description: 'Five a side, two halves of fifteen minutes, and hot vada pav after the final.',
      min_players_per_entry: 5,
      max_players_per_entry: 8,
      registration_fee_minor: 250_000,
      capacity: 16,
      active_entry_count: 9,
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
      min_players_per_entry: 2,
      max_players_per_entry: 2,
      registration_fee_minor: 80_000,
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
      active_entry_count: 12,
    },
  ],
  ['redClay', 33, { name: 'Rain-Tree Open', sport_type: 'tennis', tournament_type: 'singles', capacity: 32 }],
  ['nightShuttle', 41, { name: 'Spin City', sport_type: 'table_tennis', tournament_type: 'singles' }],
  [
    'sandline',
    47,
    { name: 'Low Tide Fours', sport_type: 'volleyball', tournament_type: 'beach', active_entry_count: 3 },
  ],
  ['deccan', 5, { name: 'Deccan Relay Day', sport_type: 'athletics', tournament_type: 'relay', status: 'draft' }],
];

export function seedTournaments(state: State) {
  for (const [academy, startsInDays, event] of events) {
    const organiser = recordOf(state.academies, academyId(academy));
    state.tournaments.push({
      id: seedId(`tournament ${event.name}`),
      academy_id: organiser.id,
      description: null,
      venue: organiser.branches[0]?.name ?? organiser.name,
      format: 'knockout',
      age_category: 'Open',
      gender_category: 'open',
      min_players_per_entry: 1,
      max_players_per_entry: 1,
      min_squad_size: null,
      max_squad_size: null,
      substitute_limit: null,
      registration_opens_at: state.clock.at(-10, '09:00'),
      registration_closes_at: state.clock.at(startsInDays - 2, '20:00'),
      start_date: state.clock.date(startsInDays),
      end_date: state.clock.date(startsInDays + 1),
      registration_fee_minor: 0,
      currency_code: 'INR',
      capacity: null,
      status: 'published',
      eligibility_rules_json: null,
      scoring_rules_json: null,
      venue_details_json: null,
      cover_image_url: organiser.background_image_url,
      published_at: state.clock.at(-12, '10:00'),
      active_entry_count: 0,
      ...event,
    });
  }
}
