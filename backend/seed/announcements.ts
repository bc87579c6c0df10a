/*
 * Fills a new state with announcements and home banners. Tables hold the texts, and `weekly`
 * spreads the five routine ones over twenty weeks; seedAnnouncements turns each row into an event
 * that calls createAnnouncement at its own time when the past is relived. Banners take no part in
 * that and are pushed into the state at once. Ids are made from titles, so two announcements with
 * the same title would collide.
 */
import { type AnnouncementDraft } from '@/core/api/records/announcement';
import { createAnnouncement } from '@backend/domain/announcements';
import { type BannerRecord } from '@backend/records/messages';
import { type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { batchId } from './batches';
import { type Past } from './past';
import { seedId } from './seedId';

/**
 * Equals the id of the announcement itself, because seedAnnouncements names its event with the
 * same words and the first id made in an event comes from that name. Change the two strings
 * together.
 */
export const announcementId = (title: string) => seedId(`announcement ${title}`);

type Message = Pick<AnnouncementDraft, 'title' | 'body' | 'category'> &
  Partial<Pick<AnnouncementDraft, 'priority' | 'status'>> & {
    /** Otherwise all players. */
    audience?: 'staff' | { batch: string };
    /** For how many days it is shown. */
    lasts?: number;
  };

/**
 * The number is the day of the announcement, counted back from today, and `lasts` counts on from
 * that day. The holiday notice of 40 days ago lasts 12 and so ran out 28 days ago, while the one
 * of 64 days ago has the default of 120 and still runs for 56.
 */
const messages: [AcademyKey, daysAgo: number, Message][] = [
  [
    'monsoon',
    64,
    {
      title: 'Bring your own bottle',
      body: 'We no longer hand out plastic cups. The cooler by the gate is filled every hour.',
      category: 'general',
    },
  ],
  [
    'monsoon',
    40,
    {
      title: 'Closed over the holidays',
      body: 'We are back on Monday, with new nets.',
      category: 'holiday',
      lasts: 12,
    },
  ],
  [
    'monsoon',
    21,
    {
      title: 'First aid on Thursday',
      body: 'The refresher for all coaches begins at four, in the club room. Bring your card, so that it can be stamped.',
      category: 'event',
      audience: 'staff',
    },
  ],
  [
    'monsoon',
    6,
    {
      title: 'New studs for wet turf',
      body: 'The shop at the gate lends studs for the rainy weeks. Ask Vikram for your size.',
      category: 'general',
      audience: { batch: 'Under 12, evening' },
    },
  ],
  [
    'monsoon',
    2,
    {
      title: 'Sunday match moves',
      body: 'The final whistle of the league is at eight, so we begin an hour later.',
      category: 'schedule',
      audience: { batch: 'Sunday match' },
      status: 'draft',
    },
  ],
  [
    'monsoon',
    1,
    {
      title: 'Friday starts at six',
      body: 'The turf is being rolled on Friday afternoon. The evening groups begin at 6 pm, and end as usual.',
      category: 'schedule',
      priority: 'important',
    },
  ],
  [
    'nightShuttle',
    3,
    {
      title: 'Two courts closed for new lights',
      body: 'Courts 3 and 4 get new lights this week. Please share the others.',
      category: 'maintenance',
    },
  ],
];

/** What a large academy says week after week. */
const routine: Message[] = [
  { title: 'Pitches are watered', body: 'Please use the side gate until seven.', category: 'maintenance' },
  {
    title: 'Duty list',
    body: 'Who opens, who closes and who has the keys:\nMonday to Wednesday: the cricket coaches.\nThursday and Friday: athletics.\nAt the weekend: whoever has the first group.',
    category: 'general',
    audience: 'staff',
  },
  {
    title: 'Beginners meet at the pavilion',
    body: 'The nets are taken by the league. We begin with running and catching on the grass behind the pavilion, so bring shoes with a good grip, a cap and enough to drink. Parents can wait in the shade.',
    category: 'schedule',
    audience: { batch: 'Cricket group 2' },
  },
  {
    title: 'No training after the storm',
    body: 'Trees have fallen on the track.',
    category: 'emergency',
    priority: 'urgent',
    lasts: 1,
  },
  { title: 'Fees of the month', body: 'They are due on the fifth.', category: 'billing', priority: 'important' },
];

/**
 * Week 0 is the newest: its five messages lie 1 to 5 days back and carry (20), while those of week
 * 19 lie 134 to 138 days back and carry (1). `lasts` stands before the spread so that a message
 * can shorten it, as the storm warning does with 1; the title stands after it so that the number
 * isn't overwritten. The first message is a draft in weeks 0, 5, 10 and 15.
 */
const weekly = Array.from({ length: 20 }, (_, week) =>
  routine.map((message, index): (typeof messages)[number] => [
    'deccan',
    week * 7 + index + 1,
    {
      lasts: 30,
      status: index === 0 && week % 5 === 0 ? 'draft' : 'published',
      ...message,
      title: `${message.title} (${20 - week})`,
    },
  ]),
).flat();

const banners: Pick<BannerRecord, 'title' | 'body' | 'image_url' | 'action_url'>[] = [
  {
    title: 'Find your first coach',
    body: 'Academies near you, rated by the players who train there.',
    image_url: '/media/banner-1.jpg',
    action_url: '/academies',
  },
  { title: 'A note without a picture', body: '', image_url: null, action_url: '/plans' },
  {
    title: 'Play for something',
    body: 'Tournaments are open for entries.',
    image_url: '/media/banner-2.jpg',
    action_url: '/events',
  },
];

export function seedAnnouncements(state: State, { happened }: Past) {
  // Takes out `audience` and `lasts`, which serve only to work out other fields. The rest is
  // spread last into the draft, so that a row's own priority and status win over the defaults.
  for (const [academy, daysAgo, { audience, lasts = 120, ...message }] of [...messages, ...weekly]) {
    happened(daysAgo, '09:30', `announcement ${message.title}`, () =>
      createAnnouncement(state, academyId(academy), {
        priority: 'normal',
        status: 'published',
        expires_at: state.clock.at(lasts, '23:59'),
        ...(typeof audience === 'object'
          ? { audience_type: 'batch_players', batch_id: batchId(academy, audience.batch) }
          : { audience_type: audience ?? 'all_players' }),
        ...message,
      }),
    );
  }
  for (const banner of banners) {
    state.banners.push({
      id: seedId(`banner ${banner.title}`),
      placement: 'home_carousel',
      audience: 'players',
      ...banner,
    });
  }
}
