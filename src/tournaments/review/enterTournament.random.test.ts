import assert from 'node:assert/strict';
import { test } from 'node:test';

import { playerApi } from '@/core/api/playerApi';
import { tournamentApi } from '@/core/api/tournamentApi';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { type Price, PriceChangedError } from '@/payments/payments';
import { payAtRandom } from '@/payments/testing/payAtRandom';
import { getEntryStatus, loadMyTournament } from '@/tournaments/my-tournament/myTournament';
import { findTaken } from '@/tournaments/shared/places';
import { cancelPlace, statusOfPlace } from '@backend/domain/tournamentPlaces';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';

import { enterTournament } from './enterTournament';

test('whatever fails in whatever order, nobody pays for a place twice or without reading of it', (t) => {
  useVirtualTime(t);
  return payAtRandom('guardian', 'player', async ({ state, accessToken, payments }) => {
    const tournament = await tournamentApi.get(seedId('tournament Loop and Chop'));
    const [player] = await playerApi.listMine(accessToken);
    const record = recordOf(state.tournaments, tournament.id);
    const entrance = { tournament, player: { id: player!.id, name: player!.full_name }, teamName: '', details: {} };
    let price: Price = { price_minor: tournament.registration_fee_minor };
    const places = () => state.tournamentRegistrations.filter(({ player_id }) => player_id === player!.id);
    return {
      goods: { tournament_id: tournament.id, player_id: player!.id },
      buy: async (method, isShown) => {
        const earlier = state.payments.length;
        const shown = price;
        try {
          return await enterTournament(entrance, { method, price }, { accessToken, isShown });
        } catch (error) {
          if (error instanceof PriceChangedError) price = error.price;
          throw error;
        } finally {
          const [request] = state.payments.slice(earlier).filter(({ provider }) => provider === 'cash');
          if (request) assert.equal(request.gross_amount_minor, shown.price_minor, 'promised unseen');
        }
      },
      elsewhere: {
        'the fee changes': () => {
          record.registration_fee_minor = record.registration_fee_minor === 35_000 ? 40_000 : 35_000;
        },
        'the place is given up': () => places().forEach((place) => cancelPlace(state, place)),
      },
      isUntrue: ({ place, payment }) =>
        payment?.status !== 'refunded' && statusOfPlace(state, recordOf(places(), place.id)) !== place.status,
      isBought: () => places().some((place) => statusOfPlace(state, place) === 'registered'),
      asksForMoney: async () => {
        const mine = await loadMyTournament(tournament.id, accessToken);
        const status = getEntryStatus({
          ...mine,
          taken: findTaken(payments, [player!.id], tournament.id, mine.registration),
        });
        return ['payment_due', 'cash_approval_pending'].includes(status);
      },
    };
  });
});
