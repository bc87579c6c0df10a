import assert from 'node:assert/strict';
import { test } from 'node:test';

import { getLoadingSkeletonVariant, isLoadingState, isNoDataState } from './stateTitles';

test('the words of a loading title choose the skeleton', () => {
  for (const [variant, titles] of Object.entries({
    dashboard: ['Loading dashboard', 'Loading payments'],
    profile: ['Loading profile', ' LOADING PROFILE '],
    form: ['Loading batch', 'Loading form', 'Loading certificate', 'Loading experience', 'Loading payout account'],
    cards: ['Loading batches', 'Loading plans', 'Loading academies', 'Loading tournaments'],
    list: ['Loading players', 'Loading profiles', 'Loading staff', 'Loading cash requests', 'Loading closure history'],
    detail: ['Loading tournament', 'Loading plan', 'Loading attendance', 'Loading player profile'],
  })) {
    for (const title of titles) assert.equal(getLoadingSkeletonVariant(title), variant, title);
  }
});

test('the title alone decides the look', () => {
  for (const [title, isLoading, isNoData] of [
    ['Loading players', true, false],
    ['Loading', false, false],
    ['Loading...', false, false],
    ['No players yet', false, true],
    [' nothing to adjust', false, true],
    ['Player not found', false, true],
    ['Notifications are off', false, false],
    ['Could not load players', false, false],
  ] as const) {
    assert.deepEqual([isLoadingState(title), isNoDataState(title)], [isLoading, isNoData], title);
  }
});
