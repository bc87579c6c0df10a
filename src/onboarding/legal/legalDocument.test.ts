/*
 * Guards the numbers written by hand into the section titles of both documents.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { privacyDocument } from './privacyDocument';
import { termsDocument } from './termsDocument';

test('the sections of the legal documents are numbered in their order', () => {
  for (const { sections } of [termsDocument, privacyDocument]) {
    // Parsing stops at the dot, so '10. Prohibited use' gives 10; a title without a number gives
    // NaN and fails.
    const numbers = sections.map(({ title }) => Number.parseInt(title, 10));
    assert.deepEqual(
      numbers,
      sections.map((_, index) => index + 1),
    );
  }
});
