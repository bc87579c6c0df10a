/*
 * Builds descriptions and parses them again, then parses texts that `buildAcademyDescription`
 * wouldn't have written, with other capitals, unknown sports or Windows line ends.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { buildAcademyDescription, parseAcademyDescription } from './academyDescription';

/**
 * The comma in the authority and the dot that ends the document's name are the hard cases: both
 * also serve as separators in the text.
 */
const filled = {
  description: 'Under floodlights.\nIn the rain, too.',
  licenseNumber: 'MH-77',
  licenseAuthority: 'Sports Office, Pune',
  licenseDocumentName: 'license.v2.',
};
/**
 * An authority without a license number is not written, so nothing remains of this one.
 */
const empty = { description: ' ', licenseNumber: '', licenseAuthority: 'Nobody', licenseDocumentName: '' };

test('what is written is read back', () => {
  const text = buildAcademyDescription(filled, ['Table Tennis', 'Football']);
  assert.equal(
    text,
    'Under floodlights.\nIn the rain, too.\n\nSports offered: Table Tennis, Football.\n\n' +
      'License/registration: MH-77, Sports Office, Pune.\n\nLicense document: license.v2..',
  );
  // The text names sports, so `cricket` is not used.
  assert.deepEqual(parseAcademyDescription(text, 'cricket'), { ...filled, sportIds: ['table-tennis', 'football'] });
  assert.equal(buildAcademyDescription(empty, []), undefined);
  assert.equal(
    buildAcademyDescription({ ...empty, licenseNumber: ' 7 ', licenseAuthority: '' }, ['Football']),
    'Sports offered: Football.\n\nLicense/registration: 7.',
  );
});

test('texts of other hands are read as well', () => {
  const sportsOf = (text: string | null, sportType = 'cricket, football') =>
    parseAcademyDescription(text, sportType).sportIds;
  // Curling is dropped as unknown; where nothing else is named, as in the next case, the sport
  // type steps in.
  assert.deepEqual(sportsOf('SPORTS OFFERED: tennis, table-tennis, curling'), ['tennis', 'table-tennis']);
  assert.deepEqual(sportsOf('Sports offered: Curling.'), ['cricket', 'football']);
  assert.deepEqual(sportsOf(null, ''), []);
  assert.equal(parseAcademyDescription(' One. \r\n\r\n Two. ', '').description, 'One.\nTwo.');
});
