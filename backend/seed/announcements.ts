import { announce, type AnnouncementRecord, type BannerRecord } from '@backend/domain/announcements';
import { type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { batchId } from './batches';
import { type Past } from './past';
import { seedId } from './seedId';

type Message = Partial<AnnouncementRecord> & Pick<AnnouncementRecord, 'title' | 'body' | 'category'>;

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
    6,
    {
      title: 'New studs for wet turf',
      body: 'The shop at the gate lends studs for the rainy weeks. Ask Vikram for your size.',
      category: 'general',
      audience_type: 'batch_players',
      batch_id: batchId('monsoon', 'Under 12, evening'),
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
  for (const [academy, daysAgo, message] of messages) {
    happened(daysAgo, '09:30', `announcement ${message.title}`, () =>
      announce(state, {
        id: state.newId(),
        academy_id: academyId(academy),
        priority: 'normal',
        audience_type: 'all_players',
        batch_id: null,
        branch_id: null,
        published_at: state.clock.instant(),
        expires_at: null,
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
