/*
 * Lets players rate academies on set days in the past, by way of the domain's own rate. The
 * reviews are written with names, which seedRatings turns into ids, and it registers one event for
 * each review. The enrollment and the acting login are looked up only when the event runs, so
 * players, academies and enrollments have to be in the state by then. The table and the spacing of
 * the days are exported, so a change to either can reach beyond the ratings.
 */
import { rate } from '@backend/domain/ratings';
import { type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { type Past } from './past';
import { actingFor, playerId } from './players';

/**
 * The plan has no part in the rating: seedRatings skips it, as it skips the batch of each academy.
 * A null comment is a rating without words.
 */
type Review = [player: string, rating: number, plan: string, comment: string | null];

/** The newest first. The Deccan academy has none. */
export const reviews: [AcademyKey, batch: string, Review[]][] = [
  [
    'monsoon',
    'Floodlight five-a-side',
    [
      ['Kavya Nair', 5, 'Evening 12', 'My daughter used to hide behind me. Now she shouts for the ball.'],
      ['Siddharth Menon', 4, 'Match Fit 24', 'Honest coaching and good floodlights. Parking is a sport of its own.'],
      ['Venkata Satyanarayana Raghavendra Subramaniam', 5, 'Weekend 8', 'Well organised from the first day.'],
      ['Lalrinpuii', 5, 'Match Fit 24', 'Came for one trial session and stayed for two years.'],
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
      ['Gurleen Kaur Sandhu', 5, 'Weekend 8', null],
      ['Tenzin Dorjee', 4, 'Weekend 8', 'Good mix of drills and play.'],
      [
        'Ishita Banerjee',
        5,
        'Evening 12',
        'Coach Vikram noticed my weak left foot in ten minutes. It is less weak now.',
      ],
      ['Aditya Vaidya', 4, 'Evening 12', 'खूप छान प्रशिक्षण! Sunday matches are the best part of the week.'],
      ['Fatima Zahra Siddiqui', 5, 'Weekend 8', 'Punctual, patient and kind.'],
      ['Manish Thakur', 3, 'Weekend 8', 'Decent, but the changing room needs a new door.'],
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
      ['Divya Bhatt', 4, 'Evening 12', null],
      ['Farhan Ali Khan', 5, 'Match Fit 24', 'The best turf on this side of the river.'],
      [
        'Saanvi Apte',
        5,
        'Evening 12',
        'My brother and I train together, in different batches at the same time. Very practical.',
      ],
    ],
  ],
  [
    'nightShuttle',
    'After-dinner smash',
    [
      ['Sneha Gowda', 5, 'Late Smash 10', 'Courts at eleven at night, and someone to play against.'],
      ['Chirag Patel', 4, 'Late Smash 10', null],
      ['Aditi Chauhan', 4, 'Doubles 8', 'Good shuttles, good light.'],
    ],
  ],
  [
    'redClay',
    'Rain-tree doubles',
    [['Maria Fernandes', 5, 'First Serve 6', 'My first backhand that went where I looked.']],
  ],
];

/** Of the review in this place. */
export const daysSinceReview = (index: number) => 2 + index * 9;

export function seedRatings(state: State, { happened }: Past) {
  for (const [academy, , rows] of reviews) {
    // The place in the list sets the day, so a review put at the top makes those below it nine
    // days older. The first is 2 days old, the second 11, and the twenty-fourth 2 + 23 * 9 = 209.
    // The count starts again with each academy.
    for (const [index, [player, rating, , comment]] of rows.entries()) {
      // Academy and player together tell one event from another, which holds as long as nobody
      // reviews the same academy twice.
      happened(daysSinceReview(index), '19:40', `rating ${academy} ${player}`, () => {
        const [academy_id, player_id] = [academyId(academy), playerId(player)];
        // A player can have more than one enrollment at an academy. The search runs from the end,
        // so it takes the one added last, and enrollments at other academies don't count.
        const enrollment = state.enrollments.findLast(
          (record) => record.player_id === player_id && record.academy_id === academy_id,
        );
        // The login that rates and the player who is named can belong to different people: for a
        // player without a login, actingFor gives the first guardian's, while player_id still
        // names the player.
        rate(state, actingFor(state, player), academy_id, {
          player_id,
          enrollment_id: enrollment?.id ?? '',
          rating,
          comment,
        });
      });
    }
  }
}
