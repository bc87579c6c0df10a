import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PublicBatch } from '@/core/api/records/batch';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { futureIso, todayIso } from '@/core/calendar';

import { getBatchRelationship } from './batchRelationship';

const batch = { id: 'b1', academy_id: 'a1', sport_type: 'Table Tennis', attendance_mode: 'assigned' } as PublicBatch;
const open = { ...batch, attendance_mode: 'open' } as const;
const plan = {
  academy_id: 'a1',
  sport_type: 'cricket, table-tennis',
  status: 'active',
  remaining_sessions: 3,
  end_date: futureIso(0),
} as EnrollmentSummary;
const here = { ...plan, assigned_batch_id: 'b1', assigned_batch_name: 'Evening' };
const elsewhere = { ...plan, assigned_batch_id: 'b2', assigned_batch_name: 'Morning' };

const cases: [string, PublicBatch, EnrollmentSummary[] | undefined, string][] = [
  ['a visitor at an open batch', open, undefined, 'OPEN TO ELIGIBLE PLANS'],
  ['a visitor at an assigned one', batch, undefined, 'ACADEMY ASSIGNMENT REQUIRED'],
  ['assigned', batch, [elsewhere, here], 'YOUR ASSIGNED BATCH'],
  [
    'assigned, but no session is left',
    batch,
    [{ ...here, remaining_sessions: 0 }],
    'ACTIVE TABLE TENNIS PLAN REQUIRED',
  ],
  ['on the last day of a plan for several sports', open, [plan], 'INCLUDED WITH YOUR PLAN'],
  ['the day after', open, [{ ...plan, end_date: futureIso(-1) }], 'ACTIVE TABLE TENNIS PLAN REQUIRED'],
  ['a plan for another sport', open, [{ ...plan, sport_type: 'tennis' }], 'ACTIVE TABLE TENNIS PLAN REQUIRED'],
  ['a plan of another academy', open, [{ ...plan, academy_id: 'a2' }], 'ACTIVE TABLE TENNIS PLAN REQUIRED'],
  ['a batch without a sport', { ...open, sport_type: null }, [], 'ACTIVE SPORT PLAN REQUIRED'],
  ['assigned to another batch', batch, [plan, elsewhere], 'CURRENT BATCH: MORNING'],
  ['not assigned yet', batch, [plan], 'ACADEMY ASSIGNMENT REQUIRED'],
];

for (const [name, subject, enrollments, label] of cases) {
  test(`how a batch stands to a player: ${name}`, () => {
    const history = enrollments && ({ active_enrollments: enrollments } as PlayerHistory);
    assert.equal(getBatchRelationship(subject, todayIso(), history).label, label);
  });
}
