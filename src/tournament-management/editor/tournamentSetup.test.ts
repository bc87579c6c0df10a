/*
 * Exercises the editor's plain functions without a screen or a backend: choosing sports, formats
 * and divisions, turning a stored tournament into form fields and back into what is sent, the
 * complaints before saving, and the rounding of fees. A small catalogue and one awkward stored
 * tournament are shared by the tests and are not changed by them. Most cases are rows of a table,
 * with the input first and the expected answers after it. The test of the complaints sets the
 * clock, because its days are relative to today.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ManageableTournament, type TournamentCatalog, type TournamentType } from '@/core/api/records/tournament';

import { automaticEligibilityText, divisionOf, gameOf, sportsFor } from './gameFormats';
import { setupComplaint, validateTournamentDates } from './setupChecks';
import { newTournamentForm, tournamentDetails, tournamentFieldsOf, type TournamentForm } from './tournamentForm';

/**
 * A format for one player with no squad, open to all; a case names just what differs.
 */
const format = (id: string, details: Partial<TournamentType> = {}): TournamentType => ({
  id,
  name: id,
  registration_unit: 'player',
  min_players_per_entry: 1,
  max_players_per_entry: 1,
  min_squad_size: null,
  max_squad_size: null,
  substitute_limit: 0,
  gender_category: 'open',
  ...details,
});
/**
 * Several divisions are allowed, so none is chosen by itself. The gender_category stays 'open',
 * which is not among them.
 */
const doubles = format('doubles', {
  min_players_per_entry: 2,
  max_players_per_entry: 2,
  allowed_gender_categories: ['male', 'female', 'mixed'],
});
const catalog: TournamentCatalog = {
  sports: [
    { id: 'padel', name: 'Padel', tournament_types: [doubles] },
    { id: 'tennis', name: 'Tennis', tournament_types: [format('singles'), doubles] },
    { id: 'table_tennis', name: 'Table Tennis', tournament_types: [doubles] },
  ],
};
/**
 * The offered id has a hyphen and the catalogue's an underscore; the first assertion below expects
 * them to match all the same.
 */
const offer = { catalog, offered: ['table-tennis' as const], own: 'tennis' as const };
const namesOf = (...asked: Parameters<typeof sportsFor>) => sportsFor(...asked).map(({ name }) => name);

/**
 * Holds what a form can't take as it is: a format that tennis lacks in the catalogue, nulls for
 * texts, a number as the address, and an empty end date. The cast is needed because such values
 * don't fit the type.
 */
const stored = {
  name: 'Old Hands',
  description: null,
  venue: null,
  sport_type: 'tennis',
  tournament_type: 'triples',
  format: 'league',
  age_category: 'Veterans',
  gender_category: 'female',
  min_players_per_entry: 3,
  max_players_per_entry: 4,
  min_squad_size: null,
  max_squad_size: 5,
  substitute_limit: 1,
  registration_opens_at: null,
  registration_closes_at: '2026-03-20T14:30:00Z',
  start_date: '2026-03-21',
  end_date: '',
  registration_fee_minor: 250,
  capacity: null,
  venue_details_json: { phone: ' 98 ', belt_levels: ['White'], full_address: 7, draft_mode: true },
} as unknown as ManageableTournament;

test('a tournament keeps a game that is no longer offered, until another is chosen', () => {
  // Own tennis is left out while an offered sport is in the catalogue, and steps in when none is,
  // as with boxing. A stored tournament's sport is put in front of the others.
  assert.deepEqual(namesOf(offer), ['Table Tennis']);
  assert.deepEqual(namesOf({ ...offer, offered: ['boxing'] }), ['Tennis']);
  assert.deepEqual(namesOf(offer, stored), ['Tennis', 'Table Tennis']);

  const sports = sportsFor(offer, stored);
  const fields = tournamentFieldsOf(stored);
  const sent = tournamentDetails(fields, sports, 'draft', stored);
  // The day wasn't changed, so the stored instant goes back with its time instead of the bare day.
  assert.equal(sent?.registration_closes_at, stored.registration_closes_at);
  assert.deepEqual(
    [sent?.sport_type, sent?.tournament_type, sent?.gender_category, sent?.max_players_per_entry, sent?.max_squad_size],
    ['tennis', 'triples', 'female', 4, 5],
  );
  // 250 paise are shown as 2.5 rupees. A missing end date stays empty, while missing registration
  // days would be filled with defaults.
  assert.deepEqual([fields.fee, fields.capacity, fields.closesOn, fields.endsOn], ['2.5', '', '2026-03-20', '']);
  // The phone is merely trimmed, as a draft doesn't normalize it. The address 7 is no text and
  // ends as null. The belt levels travel through the answers, and draft_mode is taken out on
  // reading and written as false.
  assert.deepEqual(sent?.venue_details_json, {
    court_details: null,
    full_address: null,
    organizer_name: null,
    phone: '98',
    belt_levels: ['White'],
    draft_mode: false,
  });
  // An empty type falls back to the sport's first format.
  assert.equal(gameOf(sports, { sport: 'table_tennis', type: '' }).type, doubles);
});

test('the division follows the format, and the rules are told in a sentence', () => {
  const women = format('Sevens', { gender_category: 'female', min_players_per_entry: 2, max_players_per_entry: 4 });
  // A format without a list of allowed divisions has one, its own, which wins over the choice:
  // 'male' becomes 'open' for Solo. With doubles 'open' is not allowed, so the division is '' and
  // the sentence asks for one.
  for (const [type, chosen, division, text] of [
    [undefined, 'male', '', 'Select a game format to apply its participant and team rules.'],
    [women, '', 'female', 'Female participants only and 2-4 players per entry are enforced from Sevens.'],
    [format('Solo'), 'male', 'open', 'Open gender eligibility and 1 player per entry are enforced from Solo.'],
    [doubles, 'open', '', 'Select a gender division above and 2 players per entry are enforced from doubles.'],
    [doubles, 'male', 'male', "Men's division selected and 2 players per entry are enforced from doubles."],
  ] as const) {
    assert.equal(divisionOf(type, chosen), division);
    assert.equal(automaticEligibilityText(type, division), text);
  }
});

test('a draft needs a name and sound numbers, and players see nothing before all of it is there', (t) => {
  // Noon in local time keeps the day at 31 January in whatever time zone the test runs, and the
  // end of the month makes the default days cross into February.
  t.mock.timers.enable({ apis: ['Date'], now: new Date(2026, 0, 31, 12) });
  const complete: TournamentForm = {
    ...newTournamentForm(),
    name: 'Cup',
    venue: 'Hall',
    address: 'Road 1',
    phone: '90000 00006',
    capacity: '16.0',
  };
  const known = { type: format('singles'), hasCover: true };
  // The first three words are enough to tell the messages apart; no complaint gives undefined.
  const complaint = (changes: Partial<TournamentForm>, target: 'draft' | 'published', beside = known) =>
    setupComplaint({ ...complete, ...changes }, beside, target)
      ?.message.split(' ')
      .slice(0, 3)
      .join(' ');
  // After the changes come the answers for a draft and for publishing. Rows with two gaps, such as
  // address and phone, pin the order of the checks.
  for (const [changes, draft, published] of [
    [{}, undefined, undefined],
    [{ name: ' ' }, 'Add a name', 'Add a name'],
    [{ fee: '1,000' }, 'Enter 0 for', 'Enter 0 for'],
    [{ fee: '-1' }, 'Enter 0 for', 'Enter 0 for'],
    [{ fee: '0x10' }, 'Enter 0 for', 'Enter 0 for'],
    [{ capacity: '2.5' }, 'Maximum entries must', 'Maximum entries must'],
    [{ capacity: '1' }, 'Maximum entries must', 'Maximum entries must'],
    [{ address: '', phone: '' }, undefined, 'Add the venue'],
    [{ phone: '123' }, undefined, 'Enter a valid'],
    [{ capacity: '', fee: '' }, undefined, 'Set the maximum'],
    [{ fee: ' ' }, undefined, 'Enter 0 for'],
    [{ endsOn: '' }, undefined, 'Enter valid dates'],
  ] as const) {
    assert.deepEqual([complaint(changes, 'draft'), complaint(changes, 'published')], [draft, published]);
  }
  // The name is missing as well, yet the cover is heard of first.
  assert.equal(complaint({ name: '' }, 'published', { ...known, hasCover: false }), 'Add a cover');

  const { opensOn, closesOn, startsOn, endsOn } = complete;
  assert.deepEqual([opensOn, closesOn, startsOn, endsOn], ['2026-01-31', '2026-02-07', '2026-02-08', '2026-02-09']);
  // The first row puts three days on the deadline, which is allowed. The others break one rule
  // each, measured from the defaults above.
  for (const [changes, expected] of [
    [{ startsOn: closesOn, endsOn: closesOn, opensOn: closesOn }, undefined],
    [{ opensOn: '2026-01-30' }, /^Registration open date/],
    [{ closesOn: opensOn }, /future date/],
    [{ opensOn: startsOn }, /^Registration deadline/],
    [{ startsOn: '2026-02-06' }, /^Tournament start date/],
    [{ endsOn: closesOn }, /^Tournament end date/],
  ] as const) {
    const answer = validateTournamentDates({ ...complete, ...changes });
    if (expected) assert.match(answer ?? '', expected);
    else assert.equal(answer, undefined);
  }

  // Registration has closed, and play has begun.
  const announced = { opensOn: '2026-01-02', closesOn: '2026-01-20', startsOn: '2026-01-30', endsOn: '2026-02-02' };
  // Past days pass while they are unchanged. Moving the end to 2026-01-31 fails, because that is
  // today and a changed end must lie later.
  for (const [changes, expected] of [
    [{}, undefined],
    [{ endsOn: '2026-02-03' }, undefined],
    [{ endsOn: '2026-01-31' }, /future date/],
    [{ opensOn: '2026-01-03' }, /^Registration open date/],
    [{ opensOn: '2026-01-31' }, /^Registration deadline/],
    [{ closesOn: '2026-02-01' }, /^Tournament start date/],
    [{ startsOn: '2026-02-03' }, /^Tournament end date/],
  ] as const) {
    const answer = validateTournamentDates({ ...announced, ...changes }, announced);
    // No complaint becomes '', which the empty pattern matches.
    assert.match(answer ?? '', expected ?? /^$/);
  }
});

test('a fee is sent in paise, and half a one goes up', () => {
  // 0.125 gives exactly 12.5 paise and rounds to 13. 1.005 times 100 is slightly below 100.5 in
  // floating point, so it gives 100.
  for (const [fee, minor] of [
    ['', 0],
    ['0.125', 13],
    ['1.005', 100],
    ['1.99', 199],
  ] as const) {
    // The new form names no sport, so the catalogue's first sport and format are used; without
    // them there would be no details to look at.
    const sent = tournamentDetails({ ...newTournamentForm(), fee }, catalog.sports, 'draft');
    assert.equal(sent?.registration_fee_minor, minor);
  }
});
