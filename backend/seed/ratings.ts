import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { playerId } from './players';
import { seedId } from './seedId';

type Review = [player: string, rating: number, plan: string | null, comment: string | null];

/** The newest first. The Deccan academy has none. */
const reviews: [AcademyKey, Review[]][] = [
  [
    'monsoon',
    [
      ['Kavya Nair', 5, 'Evening 12', 'My daughter used to hide behind me. Now she shouts for the ball.'],
      ['Siddharth Menon', 4, 'Match Fit 24', 'Honest coaching and good floodlights. Parking is a sport of its own.'],
      ['Venkata Satyanarayana Raghavendra Subramaniam', 5, 'Weekend 8', 'Well organised from the first day.'],
      ['Lalrinpuii', 5, null, 'Came for one trial session and stayed for two years.'],
      ['Imran Shaikh', 3, 'Evening 12', null],
      [
        'Pooja Ramachandran',
        5,
        'Weekend 8',
        'I enrolled both of my sons with some doubt, because they had given up two other sports within a month. What won them over was how seriously the coaches take a nine-year-old: they learn every name in the first week, they explain why a drill matters, and nobody sits on the side for more than a few minutes. When the monsoon flooded the turf in July we got a message in good time, and every lost session was added to the plan without our asking. The only thing I would change is the water cooler, which is empty by seven. Everything else I would recommend to any family in Baner.',
      ],
      ['Kabir Anand', 4, 'Match Fit 24', 'Tough sessions, fair matches.'],
      ['Zoya Sheikh', 5, 'Evening 12', 'At last a girls’ batch with enough players for a real game.'],
      [
        'Nikhil Jadhav',
        2,
        'Evening 12',
        'The 7 pm batch is too full. Better since they split it, but it took a month.',
      ],
      ['Gurleen Kaur Sandhu', 5, null, null],
      ['Tenzin Dorjee', 4, 'Weekend 8', 'Good mix of drills and play.'],
      [
        'Ishita Banerjee',
        5,
        'Evening 12',
        'Coach Vikram noticed my weak left foot in ten minutes. It is less weak now.',
      ],
      ['Aditya Vaidya', 4, 'Evening 12', 'खूप छान प्रशिक्षण! Sunday matches are the best part of the week.'],
      ['Fatima Zahra Siddiqui', 5, 'Weekend 8', 'Punctual, patient and kind.'],
      ['Manish Thakur', 3, null, 'Decent, but the changing room needs a new door.'],
      ['Nandini Rao', 5, 'Match Fit 24', null],
      ['Joel Mathew Kurian', 4, 'Match Fit 24', 'I am forty-six, and they still found me a team.'],
      ['Shreya Mukherjee', 5, 'Evening 12', 'They call when a child does not turn up. That alone is worth it.'],
      [
        'Om Prakash Yadav',
        1,
        'Evening 12',
        'Two sessions were moved at short notice, and I had taken half a day off for one of them.',
      ],
      ['Ananya Pillai', 4, 'Weekend 8', 'Safe ground, first aid at hand, and shade for the parents.'],
      ['Rahul Sengupta', 5, 'Evening 12', 'Paid, played, happy.'],
      ['Divya Bhatt', 4, null, null],
      ['Farhan Ali Khan', 5, 'Match Fit 24', 'The best turf on this side of the river.'],
      [
        'Rutuja Pawar',
        5,
        'Evening 12',
        'My brother and I train together, in different batches at the same time. Very practical.',
      ],
    ],
  ],
  [
    'nightShuttle',
    [
      ['Sneha Gowda', 5, 'Late Smash 10', 'Courts at eleven at night, and someone to play against.'],
      ['Chirag Patel', 4, 'Late Smash 10', null],
      ['Aditi Chauhan', 4, 'Doubles 8', 'Good shuttles, good light.'],
    ],
  ],
  ['redClay', [['Maria Fernandes', 5, 'First Serve 6', 'My first backhand that went where I looked.']]],
];

export function seedRatings(state: State) {
  for (const [academy, rows] of reviews) {
    for (const [index, [player, rating, plan_name, comment]] of rows.entries()) {
      state.ratings.push({
        id: seedId(`rating ${academy} ${player}`),
        academy_id: academyId(academy),
        player_id: recordOf(state.players, playerId(player)).id,
        plan_name,
        rating,
        comment,
        updated_at: state.clock.at(-2 - index * 9, '19:40'),
      });
    }
  }
}
