import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';

import { type Academy, type AcademyRating } from '@/core/api/records/academy';
import { enroll } from '@backend/domain/enrollments';
import { deletePlayer } from '@backend/domain/playerDeletion';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { rate as giveRating, ratingBy } from '@backend/domain/ratings';
import { academyId } from '@backend/seed/academies';
import { PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { actingFor, playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const deccan = academyId('deccan');

test("an academy's rating follows from its reviews, which come with the newest change first", async (t) => {
  const { ask, state, clock } = await testBackend(t);
  const unrated = await ask<Academy>(`GET /academies/${deccan}`);
  assert.deepEqual([unrated.data.average_rating, unrated.data.review_count], [null, 0]);

  const rate = (player: string, rating: number, day: number) =>
    clock.during(clock.at(day, '10:00'), () => {
      const player_id = playerId(player);
      const { id: enrollment_id } = enroll(state, player_id, planId('deccan', 'Football Month'));
      capturePayment(state, startPayment(state, { enrollment_id }, 'razorpay'));
      giveRating(state, actingFor(state, player), deccan, { player_id, enrollment_id, rating, comment: null });
    });
  rate('Imran Shaikh', 5, -3);
  rate('Kavya Nair', 4, -1);
  rate('Zoya Sheikh', 2, -3);

  const { data: academy } = await ask<Academy>(`GET /academies/${deccan}`);
  assert.deepEqual([academy.average_rating, academy.review_count], [11 / 3, 3]);
  const names = async (query: string) => {
    const { data } = await ask<AcademyRating[]>(`GET /academies/${deccan}/ratings${query}`);
    return data.map(({ player_name }) => player_name);
  };
  assert.deepEqual(await names(''), ['Kavya Nair', 'Imran Shaikh', 'Zoya Sheikh']);
  assert.deepEqual(await names('?limit=1'), ['Kavya Nair']);
  assert.equal((await ask(`GET /academies/${deccan}/ratings?limit=many`)).status, 422);
});

test('nobody sees an academy before it is approved', async (t) => {
  const { ask } = await testBackend(t);
  const risingPalm = academyId('risingPalm');
  for (const path of [risingPalm, `${risingPalm}/ratings`, randomUUID()]) {
    assert.equal((await ask(`GET /academies/${path}`)).status, 404);
  }
  assert.equal((await ask<Academy[]>('GET /academies?q=palm')).meta?.total, 0);
});

test('a list of academies comes in pages', async (t) => {
  const { ask } = await testBackend(t);
  const page = (number: number) => ask<Academy[]>(`GET /academies?city=Pune&page=${number}&page_size=1`);
  const [first, second, third] = [await page(1), await page(2), await page(3)];
  assert.deepEqual([first.meta, second.meta], [{ total: 2 }, { total: 2 }]);
  assert.notEqual(first.data[0]?.id, second.data[0]?.id);
  assert.deepEqual(third.data, []);
});

test('strangers read no more of a child than the first name', async (t) => {
  const { ask, state } = await testBackend(t);
  const monsoon = academyId('monsoon');
  const child = playerId('Saanvi Apte');
  const guardian = actingFor(state, 'Saanvi Apte');
  const own = ratingBy(state, guardian, child, monsoon);
  assert.deepEqual([own?.player_name, own?.plan_name], ['Saanvi Apte', 'Evening 12']);
  const read = async () =>
    (await ask<AcademyRating[]>(`GET /academies/${monsoon}/ratings`)).data.find(({ id }) => id === own?.id);
  const review = await read();
  assert.deepEqual([review?.player_name, review?.player_id, review?.plan_name], ['Saanvi', null, null]);
  deletePlayer(state, guardian, child, PASSWORD);
  assert.equal(await read(), undefined);
});
