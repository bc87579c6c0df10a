import assert from 'node:assert/strict';
import { test } from 'node:test';

import { phone, type SimulatedPhone } from '@/platform/simulatedPhone';

import { type DeviceAccessStatus } from './deviceAccess';
import { ensureForegroundLocationAccess, openLocationSettings } from './locationAccess';

const SERVICES = 'android.settings.LOCATION_SOURCE_SETTINGS';

type Case = [
  permission: SimulatedPhone['locationPermission'],
  services: SimulatedPhone['locationServices'],
  found: DeviceAccessStatus,
  afterAsking: DeviceAccessStatus,
  questions: string[],
];

const cases: Case[] = [
  ['granted', 'on', 'ready', 'ready', []],
  ['granted on request', 'on', 'permission-request', 'ready', ['locationPermission']],
  ['refused on request', 'off', 'permission-request', 'permission-request', ['locationPermission']],
  ['refused', 'off', 'permission-settings', 'permission-settings', []],
  ['granted', 'off', 'services-disabled', 'services-disabled', ['locationServices']],
  ['granted', 'on after request', 'services-disabled', 'ready', ['locationServices']],
];

test('the phone is asked for what is missing, and only when the caller wants it', async () => {
  for (const [locationPermission, locationServices, found, afterAsking, questions] of cases) {
    Object.assign(phone, { locationPermission, locationServices, questions: [] });
    assert.equal(await ensureForegroundLocationAccess(), found);
    assert.deepEqual(phone.questions, []);
    const asking = { requestPermission: true, requestServices: true };
    assert.equal(await ensureForegroundLocationAccess(asking), afterAsking);
    assert.deepEqual(phone.questions, questions);
  }
});

test('the settings open where the missing thing can be given', async () => {
  await openLocationSettings('services-disabled');
  await openLocationSettings('permission-settings');
  phone.unknownLinks = ['android.settings.'];
  await openLocationSettings('services-disabled');
  assert.deepEqual(phone.openedLinks, [SERVICES, 'app-settings:', 'app-settings:']);
});
