import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createSessionWorld } from '@/core/session/testing/sessionWorld';
import { randomFrom } from '@/core/testing/randomFrom';
import { academyId as idOf } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';

import { type Target } from './adjustment';
import { forgetAttempt } from './attempts';
import { moveValidity, prepareAdjustment } from './moveValidity';

const RUNS = 60;
const STEPS = 14;

test('two managers give days back at random, while answers get lost: nobody gets them twice, or hears what isn’t so', async () => {
  let random = randomFrom(0);
  let faults = 0;
  let happened: string[] = [];
  const { state, start, tokensOf } = createSessionWorld({
    edition: 'partner',
    meet: async (what) => {
      const isLost = random() < faults;
      happened.push(isLost ? `${what}: lost` : what);
      if (isLost) throw new Error('lost');
    },
  });
  start();
  const academyId = idOf('monsoon');
  const enrollments = state.enrollments.filter((one) => one.academy_id === academyId);
  const tokens = [await tokensOf('owner'), await tokensOf('admin')];

  for (let seed = 0; seed < RUNS; seed += 1) {
    random = randomFrom(seed);
    happened = [];
    for (const enrollment of enrollments) enrollment.validity_changes = [];
    const any = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!;
    const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;
    const timesMade = (reason: string) =>
      enrollments.map(({ validity_changes }) => validity_changes.filter((one) => one.reason === reason).length);

    const targets: Target[] = [
      { academyId, scope: 'academy' },
      { academyId, scope: 'plan', id: planId('monsoon', 'Evening 12') },
    ];
    let count = 0;
    // No sum of one manager's days is the other's.
    const managers = tokens.map(({ access_token: token }, index) => ({
      token,
      days: [7, 3][index]!,
      reason: '',
      target: targets[0]!,
    }));
    const intend = (manager: (typeof managers)[number]) =>
      Object.assign(manager, { reason: `Reason ${(count += 1)}`, target: any(targets) });
    managers.forEach(intend);

    for (let step = 0; step < STEPS; step += 1) {
      const manager = any(managers);
      const { token, days, reason, target } = manager;
      const hear = (moved: number) => {
        happened.push(`${reason}: told of ${moved}`);
        assert.equal(timesMade(reason).filter(Boolean).length, moved, fails('the outcome is untrue'));
        intend(manager);
      };
      happened.push(`${reason}: ${target.scope} by ${days}`);
      faults = any([0, 0.1, 0.3]);
      const opened = await prepareAdjustment(target, token).catch(() => undefined);
      if (opened?.last) {
        await forgetAttempt(opened.last.attempt);
        if (opened.last.outcome) hear(opened.last.outcome.count);
        // Who is asked looks at the players.
        else if (timesMade(reason).some(Boolean)) intend(manager);
      } else if (opened?.enrollments) {
        const adjustment = { days_delta: days, reason };
        const outcome = await moveValidity(target, adjustment, opened.enrollments, token).catch(() => undefined);
        if (outcome) hear(outcome.count);
      }
      assert.ok(Math.max(...timesMade(reason)) <= 1, fails('somebody got the days twice'));
    }
  }
});
