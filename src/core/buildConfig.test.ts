import assert from 'node:assert/strict';
import { test } from 'node:test';

import { isOwnMedia, mediaUrl, readBuildConfig } from './buildConfig';

const development = { appEnvironment: 'development' };

test('only the exact text "partner" builds the partner edition', () => {
  for (const [appVariant, variant] of [
    ['partner', 'partner'],
    ['Partner', 'player'],
    [undefined, 'player'],
  ] as const) {
    assert.equal(readBuildConfig({ ...development, appVariant }).variant, variant);
  }
});

test('the API address ends in its version, and falls back to the development machine', () => {
  for (const [apiUrl, developmentHost, expected] of [
    ['http://10.0.0.5:8000', undefined, 'http://10.0.0.5:8000/api/v1'],
    [' https://api.example.com/api/v1/ ', undefined, 'https://api.example.com/api/v1'],
    ['https://api.example.com///', undefined, 'https://api.example.com/api/v1'],
    ['/', undefined, '/api/v1'],
    ['', '192.168.1.20:8081', 'http://192.168.1.20:8000/api/v1'],
    [undefined, undefined, 'http://127.0.0.1:8000/api/v1'],
  ] as const) {
    assert.equal(readBuildConfig({ ...development, apiUrl }, developmentHost).apiBaseUrl, expected);
  }
});

test('builds for people refuse an address that is absent or not secure', () => {
  const message = { message: 'Kevrando preview requires a secure HTTPS API URL.' };
  assert.throws(() => readBuildConfig({ apiUrl: 'http://api.example.com' }), message);
  assert.throws(() => readBuildConfig({ apiUrl: 'HTTPS://api.example.com' }), message);
  assert.throws(() => readBuildConfig({ appEnvironment: 'production' }), /production.*apiUrl/);
  assert.equal(readBuildConfig({ appEnvironment: '', apiUrl: 'http://x' }).environment, 'development');
});

test('media references lead to the API, whatever host they were written with', () => {
  for (const [reference, expected] of [
    [null, undefined],
    ['  ', undefined],
    ['/media/a.jpg', 'https://api.example.com/media/a.jpg'],
    ['http://old.example.com/api/v1/media/a.jpg?v=2#top', 'https://api.example.com/api/v1/media/a.jpg?v=2'],
    ['https://cdn.example.com/a.jpg#top', 'https://cdn.example.com/a.jpg#top'],
    ['a.jpg', 'a.jpg'],
  ] as const) {
    assert.equal(mediaUrl(reference, 'https://api.example.com'), expected);
  }
});

test('a picture that a link names is taken from the backend alone', () => {
  for (const [reference, origin, expected] of [
    ['/media/a.jpg', 'https://api.example.com', true],
    ['https://elsewhere.example/media/a.jpg', 'https://api.example.com', true],
    ['https://api.example.com/a.jpg', 'https://api.example.com', true],
    ['https://elsewhere.example/a.jpg', 'https://api.example.com', false],
    ['https://api.example.com.elsewhere.example/a.jpg', 'https://api.example.com', false],
    ['data:image/png;base64,AAAA', 'https://api.example.com', false],
    ['/media/a.jpg', '', true],
    ['//elsewhere.example/a.jpg', '', false],
  ] as const) {
    assert.equal(isOwnMedia(reference, origin), expected, reference);
  }
});
