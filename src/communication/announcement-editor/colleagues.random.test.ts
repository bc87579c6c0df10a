/*
 * Plays 100 runs of 12 random saves by managers who share one draft, with losses on the way. Each
 * manager has a form, a store from `createStoring` and a list of the titles seen so far. After
 * each save an overwritten title must be on the list of the one who saved, and a reported success
 * must have stored that manager's title. The storage import works by its side effect and stands
 * first, because modules are evaluated in order.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { announcementApi } from '@/core/api/announcementApi';
import { playColleagues } from '@/core/session/testing/colleagues';
import { announcementId } from '@backend/seed/announcements';

import { type AnnouncementForm, announcementFormOf } from './announcementForm';
import { createStoring } from './createStoring';

const RUNS = 100;
const STEPS = 12;

test('two managers write one draft at random, while answers get lost: no text goes that its colleague hasn’t seen', async () => {
  const { state, academyId, tokens, begin, lose, chance, any, tell, story } = await playColleagues();
  const draft = state.announcements.find(({ id }) => id === announcementId('Sunday match moves'))!;

  for (let seed = 0; seed < RUNS; seed += 1) {
    begin(seed);
    // The draft outlives a run, so its title has to be set back.
    draft.title = 'Text 0';
    const open = async (accessToken: string) => {
      const opened = await announcementApi.getForAcademy(academyId, draft.id, accessToken);
      const form: AnnouncementForm = { ...announcementFormOf(opened), archiveDate: '2090-01-01' };
      return { accessToken, form, store: createStoring(opened), seen: [opened.title] };
    };
    const managers = await Promise.all(tokens.map(open));

    for (let step = 1; step <= STEPS; step += 1) {
      const manager = any(managers);
      const { accessToken, form, store, seen } = manager;
      // In about four of ten steps the title stays, so a text can be sent again.
      if (chance() < 0.6) form.title = `Text ${step}`;
      seen.push(form.title);
      tell(`${managers.indexOf(manager)} saves ${form.title} over ${draft.title}`);
      lose(any([0, 0.2]));
      const before = draft.title;
      // Plays the user: a title that was asked about counts as seen whatever the answer. Taking
      // over 'theirs' means changing the form here, as the store only gives up the save.
      const onNews = async ({ title }: Partial<AnnouncementForm>) => {
        const wanted = any(['mine', 'theirs', undefined] as const);
        if (title) seen.push(title);
        if (title && wanted === 'theirs') form.title = title;
        return wanted;
      };
      // A refused or lost save is an expected outcome, so a rejection becomes `false` and doesn't
      // end the test.
      const isSaved = await store({ ...form }, { academyId, accessToken, status: 'draft', onNews }).then(
        () => true,
        () => false,
      );
      assert.ok(draft.title === before || seen.includes(before), story('a text is gone unseen'));
      // Only a success is held to the title; after a failure the draft may have changed or not.
      assert.ok(!isSaved || draft.title === form.title, story('a save is told that wasn’t made'));
    }
  }
});
