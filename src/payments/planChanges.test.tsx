import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { changesPlans, useReloadAfterPlanChanges } from './planChanges';

test('plans load once when they are next shown after an attempt to buy, whatever came of it', async () => {
  let loads = 0;
  const load = () => {
    loads += 1;
  };
  const { set, settle, leave, comeBack } = await renderHook(() => useReloadAfterPlanChanges(load), undefined);
  const pay = changesPlans(() => Promise.reject(new Error('The sheet was closed.')));
  const show = () => {
    comeBack();
    return set(undefined);
  };
  const hide = () => {
    leave();
    return set(undefined);
  };

  await hide();
  await show();
  assert.equal(loads, 0);
  await hide();
  await settle(() => Promise.all([assert.rejects(pay()), assert.rejects(pay())]));
  assert.equal(loads, 0);
  await show();
  await hide();
  await show();
  assert.equal(loads, 1);
});
