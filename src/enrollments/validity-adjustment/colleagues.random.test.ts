import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { playColleagues } from '@/core/session/testing/colleagues';
import { planId } from '@backend/seed/plans';

import { type Target } from './adjustment';
import { forgetAttempt } from './attempts';
import { moveValidity, prepareAdjustment } from './moveValidity';

const RUNS = 60;
const STEPS = 14;

test('two managers give days back at random, while answers get lost: nobody gets them twice, or hears what isn’t so', async () => {
  const { state, academyId, tokens, begin, lose, any, tell, story } = await playColleagues();
  const enrollments = state.enrollments.filter((one) => one.academy_id === academyId);

  for (let seed = 0; seed < RUNS; seed += 1) {
    begin(seed);
    for (const enrollment of enrollments) enrollment.validity_changes = [];
    const timesMade = (reason: string) =>
      enrollments.map(({ validity_changes }) => validity_changes.filter((one) => one.reason === reason).length);

    const targets: Target[] = [
      { academyId, scope: 'academy' },
      { academyId, scope: 'plan', id: planId('monsoon', 'Evening 12') },
    ];
    let count = 0;
    // No sum of one manager's days is the other's.
    const managers = tokens.map((token, index) => ({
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
        tell(`${reason}: told of ${moved}`);
        assert.equal(timesMade(reason).filter(Boolean).length, moved, story('the outcome is untrue'));
        intend(manager);
      };
      tell(`${reason}: ${target.scope} by ${days}`);
      lose(any([0, 0.1, 0.3]));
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
      assert.ok(Math.max(...timesMade(reason)) <= 1, story('somebody got the days twice'));
    }
  }
});
