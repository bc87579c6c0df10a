import assert from 'node:assert/strict';
import { test } from 'node:test';

import { readFailure } from './failure';

const general = { message: 'Something went wrong. Please try again.' };
const conflict = { code: 'conflict', message: 'Already there.', details: { id: 7 } };

test('a refusal reads as a sentence for the user', () => {
  for (const [body, expected] of [
    [{ error: conflict }, conflict],
    [{ error: { message: 'No.' } }, { message: 'No.' }],
    [{ error: { code: 'x', message: '' } }, general],
    [{ error: { message: '' }, detail: 'Not allowed.' }, { message: 'Not allowed.' }],
    [{ error: 'broken' }, general],
    [{ detail: 'Not allowed.' }, { message: 'Not allowed.' }],
    [{ detail: [{ loc: [] }, { msg: '' }, { msg: 'Enter a name.' }] }, { message: 'Enter a name.' }],
    [{ detail: [{ loc: [] }] }, { message: 'Please check the form and try again.' }],
    [{ detail: 5 }, general],
    [{ detail: '' }, general],
    [['detail'], general],
    [null, general],
    [undefined, general],
  ] as const) {
    const { message, code, details } = readFailure(body);
    assert.deepEqual({ message, code, details }, { code: undefined, details: undefined, ...expected });
  }
});

test('the first complaint about a form stands for the refusal', () => {
  for (const [errors, message] of [
    [[{ msg: 'Value error,  Enter a name.' }, { msg: 'Later.' }], 'Enter a name.'],
    [[{ msg: 'VALUE ERROR, Enter a name.' }], 'Enter a name.'],
    [['odd', { loc: [] }, { msg: 'Enter a name.' }], 'Enter a name.'],
    [[{ msg: 5 }, { msg: 'Later.' }], 'Invalid.'],
    [[{ msg: 'Value error,' }], 'Invalid.'],
    [[], 'Invalid.'],
    ['odd', 'Invalid.'],
  ] as const) {
    assert.equal(readFailure({ error: { message: 'Invalid.', details: { errors } } }).message, message);
  }
});
