import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { announcementApi } from '@/core/api/announcementApi';
import { createSessionWorld } from '@/core/session/testing/sessionWorld';
import { randomFrom } from '@/core/testing/randomFrom';
import { academyId as idOf } from '@backend/seed/academies';
import { announcementId } from '@backend/seed/announcements';

import { type AnnouncementForm, announcementFormOf } from './announcementForm';
import { createStoring } from './createStoring';

const RUNS = 100;
const STEPS = 12;

test('two managers write one draft at random, while answers get lost: no text goes that its colleague hasn’t seen', async () => {
  let random = randomFrom(0);
  let faults = 0;
  let happened: string[] = [];
  const { state, start, tokensOf } = createSessionWorld({
    edition: 'partner',
    meet: async (what) => {
      const isLost = random() < faults;
      happened.push(isLost ? `${what}: lost` : what);
      if (isLost) throw new Error('lost');
    },
  });
  start();
  const academyId = idOf('monsoon');
  const draft = state.announcements.find(({ id }) => id === announcementId('Sunday match moves'))!;
  const tokens = [await tokensOf('owner'), await tokensOf('admin')];

  for (let seed = 0; seed < RUNS; seed += 1) {
    faults = 0;
    random = randomFrom(seed);
    happened = [];
    const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
    draft.title = 'Text 0';
    const open = async (accessToken: string) => {
      const opened = await announcementApi.getForAcademy(academyId, draft.id, accessToken);
      const form: AnnouncementForm = { ...announcementFormOf(opened), archiveDate: '2090-01-01' };
      return { accessToken, form, store: createStoring(opened), seen: [opened.title] };
    };
    const managers = await Promise.all(tokens.map(({ access_token }) => open(access_token)));

    for (let step = 1; step <= STEPS; step += 1) {
      const manager = any(managers);
      const { accessToken, form, store, seen } = manager;
      if (random() < 0.6) form.title = `Text ${step}`;
      seen.push(form.title);
      happened.push(`${managers.indexOf(manager)} saves ${form.title} over ${draft.title}`);
      faults = any([0, 0.2]);
      const before = draft.title;
      const onNews = async ({ title }: Partial<AnnouncementForm>) => {
        const wanted = any(['mine', 'theirs', undefined] as const);
        if (title) seen.push(title);
        if (title && wanted === 'theirs') form.title = title;
        return wanted;
      };
      const isSaved = await store({ ...form }, { academyId, accessToken, status: 'draft', onNews }).then(
        () => true,
        () => false,
      );
      const story = `seed ${seed}:\n${happened.join('\n')}`;
      assert.ok(draft.title === before || seen.includes(before), `a text is gone unseen, ${story}`);
      assert.ok(!isSaved || draft.title === form.title, `a save is told that wasn’t made, ${story}`);
    }
  }
});
