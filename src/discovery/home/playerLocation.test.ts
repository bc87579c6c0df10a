import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type DeviceAccessStatus } from '@/core/device/deviceAccess';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { type Address } from '@/platform/location';

import { createPlayerLocation, formatPlayerLocation } from './playerLocation';

const baner = { latitude: 18.56, longitude: 73.79 };
const dadar = { latitude: 19.02, longitude: 72.84 };

test('a remembered position is taken at once, and a fresh one refines it', async (t) => {
  const time = useVirtualTime(t);
  const location = createPlayerLocation({
    ensureAccess: async () => 'ready',
    lastPosition: async () => baner,
    currentPosition: () => time.wait(3000).then(() => dadar),
    findAddresses: async (position) => [{ city: position === baner ? 'Pune' : 'Mumbai' } as Address],
  });
  void location.locate(true);
  await time.pass(0);
  const { isLocating, coordinates, place } = location.getState();
  assert.deepEqual([isLocating, coordinates, place], [false, baner, 'Pune']);
  await time.pass(3000);
  assert.deepEqual([location.getState().coordinates, location.getState().place], [dadar, 'Mumbai']);
});

test('a player who has hardly moved is where they were', async () => {
  const metre = 0.000_009;
  const moved = (metres: number) => ({ ...baner, latitude: baner.latitude + metres * metre });
  const found = [0, 30, 60].map(moved);
  const location = createPlayerLocation({
    ensureAccess: async () => 'ready',
    lastPosition: async () => undefined,
    currentPosition: async () => found.shift()!,
    findAddresses: async () => [],
  });
  const known = [];
  while (found.length > 0) {
    await location.locate(true);
    known.push(location.getState().coordinates);
  }
  assert.deepEqual(known, [0, 0, 60].map(moved));
});

test('a position that comes late is still taken, unless a newer search has begun', async (t) => {
  const time = useVirtualTime(t);
  const delays = [10_000, 12_000, 1000];
  const found = [baner, dadar, baner];
  const location = createPlayerLocation({
    ensureAccess: async () => 'ready',
    lastPosition: async () => undefined,
    currentPosition: () => time.wait(delays.shift()!).then(() => found.shift()!),
    findAddresses: async () => [],
  });
  void location.locate(true);
  void location.locate(true);
  await time.pass(8000);
  assert.deepEqual([location.getState().notice, delays.length], ['retry', 2]);
  await time.pass(2000);
  assert.deepEqual([location.getState().notice, location.getState().coordinates], [undefined, baner]);

  void location.locate(true);
  await time.pass(8000);
  // What was known before stays.
  assert.deepEqual([location.getState().notice, location.getState().coordinates], [undefined, baner]);
  void location.locate(true);
  await time.pass(1000);
  const settled = location.getState().coordinates;
  await time.pass(10_000);
  assert.equal(location.getState().coordinates, settled);
});

test('before the first visit it searches only where it may, and the visit finds what is there', async () => {
  const positions: string[] = [];
  const asked: unknown[] = [];
  const visitAfter = async (access: DeviceAccessStatus) => {
    const location = createPlayerLocation({
      ensureAccess: async ({ requestPermission = false } = {}) => {
        asked.push(requestPermission);
        return access;
      },
      lastPosition: async () => undefined,
      currentPosition: async () => {
        positions.push(access);
        return baner;
      },
      findAddresses: async () => [],
    });
    await location.prepare();
    const isAskedAhead = asked.includes(true);
    await location.locate(true);
    return [isAskedAhead, asked.splice(0).includes(true), positions.splice(0).length];
  };
  assert.deepEqual(await visitAfter('ready'), [false, false, 1]);
  assert.deepEqual(await visitAfter('permission-request'), [false, true, 0]);
});

test('without access the reason stands in the place of the position', async (t) => {
  const time = useVirtualTime(t);
  const answers: (DeviceAccessStatus | Error)[] = ['ready', 'services-disabled', new Error('broken')];
  const location = createPlayerLocation({
    ensureAccess: async () => {
      const answer = answers.shift()!;
      if (answer instanceof Error) throw answer;
      return answer;
    },
    lastPosition: async () => baner,
    currentPosition: async () => baner,
    findAddresses: async () => [],
  });
  const notices = [];
  for (const _answer of [1, 2, 3]) {
    await location.locate(false);
    await time.pass(0);
    notices.push(location.getState().notice);
  }
  assert.deepEqual(notices, [undefined, 'services-disabled', 'retry']);
  assert.equal(location.getState().coordinates, undefined);
});

test('a place is named by its first two parts that differ', () => {
  const name = (district: string | null, city: string | null, region: string | null) =>
    formatPlayerLocation({ district, city, region });
  assert.deepEqual(
    [
      name('Baner', 'Pune', 'Maharashtra'),
      name('Pune', 'Pune', 'Maharashtra'),
      name(' ', null, 'Goa'),
      formatPlayerLocation(),
    ],
    ['Baner, Pune', 'Pune, Maharashtra', 'Goa', ''],
  );
});
