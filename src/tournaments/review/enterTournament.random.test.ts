import { test } from 'node:test';

import { payAtRandom } from '@/checkout/shared/testing/payAtRandom';
import { playerApi } from '@/core/api/playerApi';
import { tournamentApi } from '@/core/api/tournamentApi';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { cancelPlace, statusOfPlace } from '@backend/domain/tournamentPlaces';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';

import { enterTournament } from './enterTournament';

test('whatever fails in whatever order, nobody pays for a place twice or without hearing of it', (t) => {
  useVirtualTime(t);
  return payAtRandom('guardian', async ({ state, accessToken }) => {
    const tournament = await tournamentApi.get(seedId('tournament Loop and Chop'));
    const [player] = await playerApi.listMine(accessToken);
    const { registration_fee_minor: price_minor, currency_code } = tournament;
    const entrance = {
      tournament,
      player: { id: player!.id, name: player!.full_name },
      teamName: '',
      details: {},
      price: { price_minor, currency_code },
    };
    const places = () => state.tournamentRegistrations.filter(({ player_id }) => player_id === player!.id);
    return {
      buy: (method) => enterTournament({ ...entrance, method }, { accessToken, isShown: () => true }),
      elsewhere: {
        'the place is given up': () => places().forEach((place) => cancelPlace(state, place)),
      },
      isUntrue: ({ place }) => statusOfPlace(state, recordOf(places(), place.id)) !== place.status,
    };
  });
});
