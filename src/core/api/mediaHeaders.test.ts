import assert from 'node:assert/strict';
import { test } from 'node:test';

import { mediaHeaders } from './mediaHeaders';

test('no address but the backend’s own gets the token', () => {
  const ours = ['http://api.test/api/v1/media/7', 'HTTP://API.TEST/media/7.jpg'];
  const others = [
    'https://api.test/media/7',
    'http://api.test:81/media/7',
    'http://api.test.elsewhere.example/media/7',
    'http://api.test@elsewhere.example/media/7',
    'http://api.test\\@elsewhere.example/media/7',
    '//api.test/media/7',
    'file:///photos/7.jpg',
    '7.jpg',
  ];
  for (const url of ours) assert.deepEqual(mediaHeaders(url, 'secret'), { Authorization: 'Bearer secret' }, url);
  for (const url of others) assert.equal(mediaHeaders(url, 'secret'), undefined, url);
});
