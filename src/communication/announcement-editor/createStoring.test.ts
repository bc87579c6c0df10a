/*
 * Takes one draft through three saves: the first is stored although its answer is lost, the second
 * follows it, and the third comes after a colleague's edit. The mocks share one `stored` object,
 * so each read sees what the updates before it left. Only the colleague's text may lead to a
 * question.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { announcementApi } from '@/core/api/announcementApi';
import { ApiError } from '@/core/api/client';
import { type Announcement } from '@/core/api/records/announcement';

import { type AnnouncementForm, announcementFormOf } from './announcementForm';
import { createStoring } from './createStoring';

test('a save asks about a colleague’s text alone, and not about what this phone has sent', async () => {
  const expires_at = '2090-03-05T18:29:59.999Z';
  const opened = { id: 'a', title: 'Rain', body: 'Stay in.', audience_type: 'staff', expires_at } as Announcement;
  // A copy, so that updates leave `opened` as the user first saw it.
  const stored = { ...opened };
  let isAnswering = true;
  mock.method(announcementApi, 'getForAcademy', async () => {
    if (!isAnswering) throw new ApiError('Nobody answers.', 0);
    return { ...stored };
  });
  mock.method(announcementApi, 'update', async (_academy: string, _id: string, { title, body }: Announcement) => {
    Object.assign(stored, { title, body });
    // A title ending in '!' is stored first and fails afterwards, and reads fail as well until the
    // flag is set back.
    isAnswering = !title.endsWith('!');
    if (!isAnswering) throw new ApiError('It takes too long.', 0);
    return stored;
  });
  const questions: object[] = [];
  const store = createStoring(opened);
  const save = (changes: Partial<AnnouncementForm>, status: 'draft' | 'published' = 'draft') =>
    store(
      { ...announcementFormOf(opened), ...changes },
      {
        academyId: 'm',
        accessToken: 'token',
        status,
        onNews: async (news) => {
          questions.push(news);
          return 'mine';
        },
      },
    );

  await assert.rejects(save({ title: 'Rain!' }, 'published'), /It takes too long\. .* may be out already/);
  isAnswering = true;
  // 'Rain!' is on the server but was sent from here, so nothing is asked.
  await save({ title: ' Storm ' });
  stored.body = 'Go home.';
  await save({ title: 'Storm' });
  // 'Storm' is known from the second save, trimmed, so the message alone is news. The answer
  // 'mine' then puts 'Stay in.' back.
  assert.deepEqual(questions, [{ message: 'Go home.' }]);
  assert.deepEqual([stored.title, stored.body], ['Storm', 'Stay in.']);
});
