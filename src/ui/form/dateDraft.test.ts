import assert from 'node:assert/strict';
import { test } from 'node:test';

import { digitsOf, displayDraft, formatDateInput, judgeDraft } from './dateDraft';

test('a date takes shape while it is typed or pasted', () => {
  const shapes = ['1', '12', '120', '1205', '12052', '12052024', '12.05.2024', 'on 12/05/2024!9'].map((text) =>
    displayDraft(digitsOf(text)),
  );
  const whole = '12 / 05 / 2024';
  assert.deepEqual(shapes, ['1', '12', '12 / 0', '12 / 05', '12 / 05 / 2', whole, whole, whole]);
  assert.deepEqual(['2000', '20000', '2000-08-2', '21/08/2000 9'].map(formatDateInput), [
    '2000',
    '2000-0',
    '2000-08-2',
    '2108-20-00',
  ]);
});

test('a date is judged once it is complete, and both bounds count as well', () => {
  const bounds = { minDate: new Date(2024, 1, 27, 15), maxDate: new Date(2024, 2, 5, 1) };
  const outcomes = {
    2902202: {},
    '29022024': { value: '2024-02-29' },
    '29022023': { refusal: 'invalid' },
    '05132024': { refusal: 'invalid' },
    '27022024': { value: '2024-02-27' },
    '26022024': { refusal: 'beforeMin' },
    '05032024': { value: '2024-03-05' },
    '06032024': { refusal: 'afterMax' },
  };
  for (const [digits, outcome] of Object.entries(outcomes))
    assert.deepEqual(judgeDraft(digits, bounds), outcome, digits);
});
