import { announcementApi } from '@/core/api/announcementApi';
import { ApiError } from '@/core/api/client';
import { isUncertain } from '@/core/api/isUncertain';
import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { createOnce } from '@/core/data/createOnce';
import { hasDetails } from '@/core/data/mergeDetails';
import { unlessDone } from '@/core/data/unlessDone';
import { OvertakenError } from '@/core/session/OvertakenError';

import { type AnnouncementForm, announcementFormOf, asStored, newsIn, toAnnouncement } from './announcementForm';

/** A stored announcement, with what it would be sent as. */
const withStatus = ({ expires_at, ...stored }: Announcement) => ({
  ...stored,
  expires_at: expires_at && new Date(expires_at).toISOString(),
  status: stored.published_at ? ('published' as const) : ('draft' as const),
});
type Stored = ReturnType<typeof withStatus>;

type Storing = {
  academyId: string;
  accessToken: string;
  status: AnnouncementDraft['status'];
  /** Asks about what a colleague has changed in the draft, and puts that into the form if it is wanted. */
  onNews: (news: Partial<AnnouncementForm>) => Promise<'mine' | 'theirs' | undefined>;
};

/** Stores one announcement, a new one or a draft, and publishes it once, however often it is sent. */
export function createStoring(draft?: Announcement) {
  const create = createOnce<Partial<Stored>, Stored>();
  /** What the user knows of it: the draft as it was opened, what was sent since, and what a question was about. */
  const seen = draft ? [announcementFormOf(draft)] : [];

  return async (form: AnnouncementForm, { academyId, accessToken, status, onNews }: Storing) => {
    const announcement = toAnnouncement(form, status);
    const find = async (id: string) => withStatus(await announcementApi.getForAcademy(academyId, id, accessToken));
    const send = (request: Promise<Announcement>) => {
      seen.push(asStored(form));
      return request.catch((failure: unknown) => {
        throw status === 'published' && isUncertain(failure) ? mayBeOut(failure as ApiError) : failure;
      });
    };

    const update = async (id: string): Promise<Announcement> => {
      const stored = await find(id);
      // An earlier attempt may have succeeded although its answer never came.
      if (hasDetails(stored, announcement)) return stored;
      const newest = announcementFormOf(stored);
      const news = newsIn(newest, [...seen, asStored(form)]);
      // Nobody can change it once it is out.
      if (news && !stored.published_at) {
        const wanted = await onNews(news);
        if (wanted) seen.push(newest);
        if (wanted !== 'mine') throw new OvertakenError();
      }
      return unlessDone(send(announcementApi.update(academyId, id, announcement, accessToken)), async () => {
        const now = await find(id);
        return hasDetails(now, announcement) ? now : undefined;
      });
    };

    if (draft) return update(draft.id);
    const list = async () =>
      (await announcementApi.listForAcademyPage(academyId, accessToken, { page_size: 100 })).data.map(withStatus);
    return create(announcement, {
      list,
      // A colleague can change a draft, but nothing that is out.
      isMade: (stored, sent) => (sent.status === 'draft' ? stored.title === sent.title : hasDetails(stored, sent)),
      create: () => send(announcementApi.create(academyId, announcement, accessToken)),
      change: ({ id }) => update(id),
    });
  };
}

const mayBeOut = ({ message, status }: ApiError) =>
  new ApiError(`${message} The announcement may be out already: look at the list before you publish it again.`, status);
