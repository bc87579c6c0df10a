import assert from 'node:assert/strict';
import { test } from 'node:test';

import { positionOf } from '@/core/domain/positionOf';

import { buildStaticMapUrl, directionsUrl } from './maps';

test('a venue is found on the map, on the equator too', () => {
  assert.match(buildStaticMapUrl({ latitude: 12.9716, longitude: 77.5946 }), /\/hot\/17\/93787\/60772\.png$/);
  assert.match(buildStaticMapUrl({ latitude: 0, longitude: 0 }), /\/hot\/17\/65536\/65536\.png$/);
  assert.match(directionsUrl({ latitude: 12.9716, longitude: 77.5946 }), /\?api=1&query=12\.9716,77\.5946$/);
  assert.deepEqual(positionOf({ latitude: 0, longitude: 0 }), { latitude: 0, longitude: 0 });
  assert.equal(positionOf({ latitude: 12, longitude: null }), undefined);
});
