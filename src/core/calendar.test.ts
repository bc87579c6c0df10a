import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import {
  addDays,
  calculateAge,
  formatDate,
  futureIso,
  parseIsoDate,
  startOfDay,
  startOfWeek,
  timeSince,
  todayIso,
  toIsoDate,
} from './calendar';

const home = process.env.TZ;
afterEach(() => {
  if (home === undefined) delete process.env.TZ;
  else process.env.TZ = home;
});

/** Behind London and before it, and two whose summer begins at midnight: that day starts at 01:00. */
const zones = ['Asia/Kolkata', 'America/Los_Angeles', 'Pacific/Auckland', 'Africa/Cairo', 'America/Havana'];

test('a day is the same day wherever the phone is, also where a clock is put forward', () => {
  for (const zone of zones) {
    process.env.TZ = zone;
    let day = '2026-01-01';
    for (let count = 0; count < 366; count += 1) {
      const date = parseIsoDate(day)!;
      assert.equal(toIsoDate(date), day, zone);
      assert.equal(formatDate(day, 'YYYY-MM-DD'), day, zone);
      assert.deepEqual(startOfDay(date), date, zone);
      assert.equal(addDays(addDays(day, 45), -45), day, zone);
      day = addDays(day, 1);
    }
    assert.equal(day, '2027-01-02', zone);
  }
});

const days = ['2024-02-29', '2000-02-29', '2026-12-31', '2026-01-01'];
const noDays = ['2023-02-29', '2100-02-29', '2024-04-31', '2026-13-01', '2024-00-10', '2024-01-00', '0024-05-12'];
const noDates = ['2024-5-12', '2024/05/12', '20240512', ' 2024-05-12', '2024-05-12T00:00:00', 'Invalid Date', ''];

test('a text is a day when it has the form of one and is in the calendar', () => {
  for (const day of days) assert.deepEqual(parseIsoDate(day), startOfDay(new Date(`${day}T15:30`)), day);
  for (const text of [...noDays, ...noDates, undefined]) assert.equal(parseIsoDate(text), undefined, text);
});

test('a moment belongs to the day that the phone shows', (t) => {
  for (const [zone, today, monday] of [
    ['Asia/Kolkata', '2026-03-02', '2026-03-02'],
    ['America/Los_Angeles', '2026-03-01', '2026-02-23'],
  ] as const) {
    process.env.TZ = zone;
    t.mock.timers.enable({ apis: ['Date'], now: Date.parse('2026-03-01T20:00:00Z') });
    assert.deepEqual([todayIso(), futureIso(-30)], [today, addDays(today, -30)]);
    assert.equal(toIsoDate(startOfWeek(new Date())), monday);
    t.mock.timers.reset();
  }
});

test('dates and times read the same on every device', () => {
  process.env.TZ = 'Asia/Kolkata';
  for (const [when, pattern, expected] of [
    ['2026-09-05', 'DD MMM YYYY', '05 Sep 2026'],
    ['2026-09-05', 'dddd, MMMM D', 'Saturday, September 5'],
    ['2026-12-17T18:35:00.123456Z', 'ddd, D MMM, h:mm A', 'Fri, 18 Dec, 12:05 AM'],
    ['2026-12-18T12:00:00+05:30', 'hh:mm a', '12:00 pm'],
    ['soon', 'DD MMM YYYY', 'soon'],
  ] as const) {
    assert.equal(formatDate(when, pattern), expected);
  }
});

test('how long ago something was', () => {
  const now = new Date('2026-03-05T12:00:00Z');
  assert.equal(timeSince('2026-03-05T10:30:00Z', 'hour', now), 1.5);
  assert.equal(timeSince('2026-03-05T12:01:00Z', 'minute', now), -1);
  for (const none of ['', 'soon', null, undefined]) assert.equal(timeSince(none, 'day', now), NaN);
});

test('a year is complete on the birthday, or the day after where it is missing', () => {
  const ageOn = (today: string, birth: string) => calculateAge(parseIsoDate(birth)!, parseIsoDate(today)!);
  assert.deepEqual([ageOn('2027-03-01', '2009-03-01'), ageOn('2027-03-01', '2009-03-02')], [18, 17]);
  assert.deepEqual([ageOn('2027-02-28', '2008-02-29'), ageOn('2027-03-01', '2008-02-29')], [18, 19]);
});
