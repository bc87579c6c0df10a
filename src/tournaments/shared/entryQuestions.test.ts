import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Tournament } from '@/core/api/records/tournament';
import {
  areRegistrationFieldsComplete,
  compactRegistrationDetails,
  getRegistrationFields,
} from '@/core/domain/entryQuestions';

import { splitCommaValues } from './splitCommaValues';

const asking = (registration_fields: unknown, venue_details_json: object | null = null) =>
  getRegistrationFields({ eligibility_rules_json: { registration_fields }, venue_details_json } as Tournament);

test('only what can be asked is asked, and what the screen knows already is not', () => {
  const shown = asking([
    7,
    null,
    { label: 'Nameless' },
    { name: 5 },
    { name: 'team_name', required: true },
    { name: 'partner', type: ' Player_Profile ' },
    { name: 'belt_level', required: 1, options: ['White', 3, 'Black', 'White'], help_text: ' ' },
  ]);
  assert.deepEqual(
    shown.map(({ name, label, type, options, required }) => [name, label, type, options, required]),
    [['belt_level', 'Belt Level', 'text', ['White', 'Black'], true]],
  );
  assert.equal(shown[0]?.help_text, undefined);
  assert.deepEqual([asking('none'), asking(undefined)], [[], []]);
});

test('the organiser’s own classes are the choices, where there are any', () => {
  const field = [{ name: 'weight_class', type: 'select', options: ['Light', 'Heavy'] }];
  const options = (weight_classes: unknown) => asking(field, { weight_classes })[0]!.options;
  assert.deepEqual(options(['Under 50 kg', ' ', 'Over 50 kg']), ['Under 50 kg', 'Over 50 kg']);
  assert.deepEqual(options([]), ['Light', 'Heavy']);
});

test('an empty answer is none: it completes nothing, and isn’t sent', () => {
  const fields = asking(['terms', 'club', 'days', 'coach'].map((name) => ({ name, required: name !== 'coach' })));
  const answers = { terms: true, club: 'Rovers', days: ['Sat'], coach: '' };
  assert.equal(areRegistrationFieldsComplete(fields, answers), true);
  for (const empty of [{ terms: false }, { club: '  ' }, { days: [] }]) {
    assert.equal(areRegistrationFieldsComplete(fields, { ...answers, ...empty }), false);
  }
  const [shirt] = asking([{ name: 'shirt', type: 'select', options: ['Blue'], required: true }]);
  assert.deepEqual(
    ['Blue', 'Green'].map((colour) => areRegistrationFieldsComplete([shirt!], { shirt: colour })),
    [true, false],
  );
  assert.deepEqual(compactRegistrationDetails({ ...answers, terms: false }), { club: 'Rovers', days: ['Sat'] });
  assert.equal(compactRegistrationDetails({ terms: false, club: ' ' }), undefined);
  assert.deepEqual(splitCommaValues(' left wing, ,goal,'), ['left wing', 'goal']);
});
