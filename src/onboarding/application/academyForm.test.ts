/*
 * Checks how a stored academy becomes form values and how those become requests again, without any
 * network. The two fixtures are spread and changed per test, so each test names only what matters
 * to it. Covered are the confirming of a location, the filling in from the phone's address, the
 * detecting of changes, the merging of two editors, the naming of a license document and the step
 * taken from the address.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { isDeepStrictEqual } from 'node:util';

import { type Branch, type ManageableAcademy } from '@/core/api/records/academy';
import { type Address } from '@/platform/location';

import {
  type AcademyForm,
  academyFormOf,
  buildPartnerApplicationSnapshot,
  createAcademyMerge,
  emptyForm,
  toAcademyChanges,
  toNewAcademy,
} from './academyForm';
import { branchLocationOf, emptyBranch, locationOfDevice, toBranchEntry } from './branchLocation';
import { getPartnerStepFromParam } from './wizardSteps';

/**
 * Has a position but neither a source nor a confirmation, so approval alone can make its location
 * count as confirmed.
 */
const branch: Branch = {
  id: 'b',
  name: 'Turf',
  address_line_1: '14 Sus Road',
  address_line_2: null,
  city: 'Pune',
  state: null,
  postal_code: '411045',
  latitude: 18.5,
  longitude: 73.7,
  location_source: null,
  location_confirmed_at: null,
  is_active: true,
};

/**
 * The license number is null and so comes from the description, whereas the empty authority is a
 * value of its own and hides the `Office` written there.
 */
const academy = {
  name: 'Monsoon',
  description: 'In the rain.\n\nSports offered: Football.\n\nLicense/registration: A-1, Office.',
  sport_type: 'football',
  branches: [branch],
  license_registration_number: null,
  license_issuing_authority: '',
  license_document_name: null,
  background_image_url: '/media/1',
  onboarding_status: 'approved',
} as ManageableAcademy;

test('a stored location is confirmed by its owner, or by the approval of the academy, but never without a position', () => {
  const isConfirmed = (changes: Partial<Branch>, isApproved = false) =>
    branchLocationOf({ ...branch, ...changes }, isApproved).locationConfirmed;
  // The last case has both a confirmation and an approval, and still fails for want of a latitude.
  assert.deepEqual(
    [
      isConfirmed({}),
      isConfirmed({}, true),
      isConfirmed({ location_confirmed_at: '2026-01-01' }),
      isConfirmed({ latitude: null, location_confirmed_at: '2026-01-01' }, true),
    ],
    [false, true, true, false],
  );
  // A null source is read as undefined, which lets the default `nominatim` apply; a null state
  // becomes blank and is left out.
  const { location_source, state } = toBranchEntry(branchLocationOf(branch, true)) as Partial<Branch>;
  assert.deepEqual([location_source, state], ['nominatim', undefined]);
  // An unconfirmed location is sent without its coordinates, although the branch has them.
  assert.deepEqual(toBranchEntry(branchLocationOf(branch, false)), {
    name: 'Turf',
    address_line_1: '14 Sus Road',
    city: 'Pune',
    postal_code: '411045',
    location_confirmed: false,
  });
});

test('what the phone does not know of its address stays as it was typed', () => {
  const typed = { ...emptyBranch, addressLine: ' 1 Lane ', city: 'Poona', postalCode: '411 045' };
  const address = { streetNumber: null, street: null, name: 'Turf', district: 'Baner', region: 'MH' } as Address;
  const { changes, isComplete } = locationOfDevice({ latitude: 1, longitude: 2 }, address, typed);
  // Without a street the name `Turf` stands in, and the district completes the line. The district
  // also serves as the city, ahead of the typed `Poona`. The postal code is the typed one without
  // its space.
  assert.deepEqual([changes.chosenLocation.display_name, isComplete], ['Turf, Baner, Baner, MH, 411045, India', true]);
  // With no address at all the typed texts are used, and the state, blank in both, makes the
  // result incomplete.
  const nowhere = locationOfDevice({ latitude: 1, longitude: 2 }, undefined, typed);
  assert.deepEqual([nowhere.changes.addressLine, nowhere.isComplete], ['1 Lane', false]);
});

test('a profile is changed when a save would send something else', () => {
  const stored = academyFormOf(academy);
  // Compares snapshots and not forms, so search results and outer spaces don't count as changes.
  const isChanged = (changes: Partial<AcademyForm>) =>
    !isDeepStrictEqual(
      buildPartnerApplicationSnapshot({ ...stored, ...changes }),
      buildPartnerApplicationSnapshot(stored),
    );
  assert.deepEqual(
    [stored.academyDescription, stored.licenseNumber, stored.licenseAuthority],
    ['In the rain.', 'A-1', ''],
  );
  assert.ok(!isChanged({ academyName: ' Monsoon ', candidates: [], hasLookedUp: false }));
  assert.ok(isChanged({ licenseDocument: { file_name: 'a', content_type: 'image/png', file_base64: '' } }));
  assert.ok(isChanged({ locationConfirmed: false }));

  // An untouched background is left out of the request altogether, which differs from sending null
  // to remove it.
  assert.ok(!('background_image_url' in toAcademyChanges(stored, stored)));
  // A blank city holds back the whole branch, while the emptied picture is sent as null.
  const emptied = toAcademyChanges({ ...stored, backgroundImageUrl: '', city: ' ', licenseNumber: '' }, stored);
  assert.deepEqual([emptied.background_image_url, emptied.primary_branch], [null, undefined]);
  assert.ok(!('description' in toNewAcademy(emptyForm)));
});

test('two who edit the academy keep each other’s sports, and an address with its own place', () => {
  const shown = academyFormOf(academy);
  // Stands for what somebody else has saved since `shown` was loaded.
  const newest: AcademyForm = {
    ...shown,
    selectedSportIds: ['football', 'tennis'],
    city: 'Satara',
    postalCode: '415001',
  };
  const merge = (changes: Partial<AcademyForm>) => {
    const merged = createAcademyMerge()(newest, shown, { ...shown, ...changes });
    return [merged.selectedSportIds.join(), merged.city, merged.postalCode];
  };
  // The sports of both sides survive, those entered first; the untouched address follows the
  // newest one.
  assert.deepEqual(merge({ selectedSportIds: ['football', 'cricket'] }), [
    'football,cricket,tennis',
    'Satara',
    '415001',
  ]);
  // Editing the city alone claims the whole place, so the postal code stays 411045 and isn't mixed
  // with the other editor's 415001.
  assert.deepEqual(merge({ city: 'Nashik' }), ['football,tennis', 'Nashik', '411045']);
});

test('the description names a license document once it has arrived', () => {
  const described = academyFormOf({ ...academy, description: 'License document: scan.jpg.' });
  assert.equal(described.licenseDocumentName, 'scan.jpg');
  const licenseDocument = { file_name: 'new.jpg', content_type: 'image/jpeg', file_base64: '' };
  // A new document is picked but not uploaded, so the description must go on naming the stored
  // one, or none for a new academy.
  const form = { ...described, licenseDocument, licenseDocumentName: 'new.jpg' };
  assert.match(toAcademyChanges(form, described).description!, /License document: scan\.jpg\./);
  assert.doesNotMatch(toNewAcademy(form).description!, /License document/);
});

test('the first step comes from the address', () => {
  // Fractions are cut off, values outside the range go to the nearest end, and a missing step
  // means the first.
  assert.deepEqual(
    [2.7, -1, 9, undefined].map((step) => getPartnerStepFromParam(step)),
    [2, 0, 4, 0],
  );
});
