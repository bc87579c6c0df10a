import { randomFrom } from '@/core/testing/randomFrom';
import { academyId } from '@backend/seed/academies';

import { createSessionWorld } from './sessionWorld';

/** The owner and an administrator of one academy, who act at random while answers get lost. */
export async function playColleagues() {
  let random = randomFrom(0);
  let faults = 0;
  let happened: string[] = [];
  const { state, start, tokensOf } = createSessionWorld({
    edition: 'partner',
    meet: async (what) => {
      const isLost = random() < faults;
      happened.push(isLost ? `${what}: lost` : what);
      if (isLost) throw new Error('lost');
    },
  });
  start();
  const [owner, admin] = [await tokensOf('owner'), await tokensOf('admin')];
  return {
    state,
    academyId: academyId('monsoon'),
    tokens: [owner.access_token, admin.access_token],
    /** Nothing gets lost until `lose`. */
    begin: (seed: number) => {
      random = randomFrom(seed);
      faults = 0;
      happened = [`seed ${seed}`];
    },
    /** From now on, this share of all requests. */
    lose: (share: number) => {
      faults = share;
    },
    chance: () => random(),
    any: <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!,
    tell: (what: string) => void happened.push(what),
    /** For a test that fails. */
    story: (what: string) => `${what}, ${happened.join('\n')}`,
  };
}
