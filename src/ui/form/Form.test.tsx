import assert from 'node:assert/strict';
import { test } from 'node:test';

import '@/core/testing/renderHook';
import { act, type Ref } from 'react';
import { createRoot } from 'react-dom/client';

import { Form, useSubmitKey } from './Form';

function Field({ name }: { name: string }) {
  const { ref, onSubmitEditing } = useSubmitKey({ multiline: name === 'story' });
  return (
    <>
      <input id={name} ref={ref as unknown as Ref<HTMLInputElement>} />
      <button type="button" id={`key in ${name}`} onClick={onSubmitEditing} />
    </>
  );
}

test('the key goes through the fields as they stand on the screen, and sends from the last one', async () => {
  const root = createRoot(document.body);
  const sent: string[] = [];
  const show = (...names: string[]) =>
    act(() =>
      root.render(
        <Form onSubmit={() => sent.push(names.join())}>
          {names.map((name) => (
            <Field key={name} name={name} />
          ))}
        </Form>,
      ),
    );
  const press = (name: string) => {
    document.getElementById(`key in ${name}`)!.click();
    return document.activeElement?.id;
  };

  show('name', 'city');
  assert.equal(press('name'), 'city');
  show('name', 'phone', 'city', 'story');
  assert.equal(press('name'), 'phone');
  assert.equal(press('phone'), 'city');
  assert.equal(press('city'), 'story');
  show('name', 'phone');
  assert.deepEqual(sent, []);
  press('phone');
  assert.deepEqual(sent, ['name,phone']);
});
