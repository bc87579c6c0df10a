import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { useEditor } from './useEditor';

const { screen } = require('expo-router') as { screen: { isShown: boolean; goBack: () => void } };

test('changes are lost by no way out without a question, nor while they are saved', async () => {
  const saves: { name: string; succeed: () => void; fail: () => void }[] = [];
  let questions = 0;
  const options = {
    save: ({ name }: { name: string }) =>
      new Promise<void>((succeed, fail) => {
        saves.push({ name, succeed, fail: () => fail(new Error('no sentence for people')) });
      }),
    sent: ({ name }: { name: string }) => ({ name: name.trim() }),
    failure: 'Unable to save.',
    ask: () => {
      questions += 1;
    },
  };
  const { current, settle, comeBack } = await renderHook(() => useEditor({ name: 'Hill' }, options), undefined);
  const enter = (name: string) => settle(() => current().fields.name.write(name));
  const goBack = async () => {
    await settle(screen.goBack);
    const left = !screen.isShown;
    comeBack();
    return { left, questions };
  };

  await enter(' Hill ');
  assert.deepEqual(await goBack(), { left: true, questions: 0 });
  await enter('Hill Top');
  assert.deepEqual(await goBack(), { left: false, questions: 1 });

  await settle(() => void current().save());
  await enter('too late');
  assert.deepEqual(await goBack(), { left: false, questions: 1 });
  await settle(() => saves[0]!.fail());
  assert.deepEqual([current().error, current().values().name], ['Unable to save.', 'Hill Top']);
  assert.deepEqual(await goBack(), { left: false, questions: 2 });

  await settle(() => void current().save());
  await settle(() => saves[1]!.succeed());
  assert.deepEqual([saves[1]!.name, current().hasChanged], ['Hill Top', false]);
  assert.deepEqual(await goBack(), { left: true, questions: 2 });

  await settle(() => current().put({ name: 'Valley' }));
  assert.deepEqual([current().values().name, current().hasChanged], ['Valley', false]);
  await settle(() => current().takeUp({ name: 'Lake' }));
  assert.deepEqual([current().values().name, current().hasChanged], ['Lake', false]);
  await enter('Sea');
  await settle(() => current().takeUp({ name: 'River' }));
  assert.deepEqual([current().values().name, current().hasChanged], ['Sea', true]);

  // A colleague's change gives way to the user's, unless the user has given that up.
  assert.equal(current().mergedWith({ name: 'Delta' }).name, 'Sea');
  await settle(() => current().put({ name: 'Delta' }));
  assert.equal(current().mergedWith({ name: 'Bay' }).name, 'Bay');

  // One that a failed save has brought to the backend all the same is nobody's own from then on.
  await enter('Sea');
  assert.equal(current().mergedWith({ name: 'Delta' }).name, 'Sea');
  await settle(() => current().takeUp({ name: 'Sea' }));
  assert.equal(current().mergedWith({ name: 'Bay' }).name, 'Bay');
});
