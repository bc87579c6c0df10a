import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy } from '@/core/api/records/academy';
import { type Tournament } from '@/core/api/records/tournament';
import { getMatchScore } from '@/core/domain/matchScore';
import { titleCase } from '@/core/format';

import { browse, findResults } from './searchResults';

test('the better a name fits, the higher it stands', () => {
  const score = (name: string, query: string, more = '') => getMatchScore(`${name} ${more}`, name, query);
  assert.deepEqual(
    [
      score('Elite FC', 'elite fc'),
      score('Elite FC Juniors', 'elite fc'),
      score('Juniors of Elite FC', 'elite fc'),
      score('Juniors', 'elite fc', 'ELITE'),
      score('Juniors', 'elite fc'),
      score('FC', 'fc fc'),
      score('Elite FC', 'elite  fc'),
      score('FC', ''),
    ],
    [70, 50, 40, 10, 0, 20, 20, 0],
  );
});

const academy = (name: string, sport_type = '') => ({ id: name, name, sport_type }) as Academy;
const tournament = (name: string) =>
  ({
    id: name,
    name,
    sport_type: 'table_tennis',
    tournament_type: 'round_robin',
    start_date: '2026-03-05',
    end_date: '',
  }) as Tournament;

test('academies come before tournaments that fit as well, and each tab shows its own', () => {
  const found = {
    academies: [academy('Red Clay', 'tennis'), academy('Silly Point', 'cricket'), academy('Ace', 'tennis')],
    tournaments: [tournament('Spin City'), tournament('Tennis')],
  };
  const titles = (tab: 'all' | 'academies' | 'tournaments') =>
    findResults(found, ' TENNIS', tab).map(({ title }) => title);
  assert.deepEqual(titles('all'), ['Tennis', 'Red Clay', 'Ace', 'Spin City']);
  assert.deepEqual(titles('academies'), ['Red Clay', 'Ace']);
  assert.deepEqual(titles('tournaments'), ['Tennis', 'Spin City']);
  assert.equal(findResults(found, 'spin', 'all')[0]?.subtitle, 'Table Tennis • Round Robin');

  const more = { ...found, academies: [...found.academies, academy('Fourth')] };
  assert.deepEqual([browse(more, 'all').length, browse(more, 'academies').length], [5, 4]);
  assert.equal(browse(more, 'all')[0]?.subtitle, 'Table Tennis • Mar 5');
});

test('words as people read them', () => {
  assert.deepEqual([titleCase('five_a_side'), titleCase('U16')], ['Five A Side', 'U16']);
});
