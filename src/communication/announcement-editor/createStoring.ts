import { announcementApi } from '@/core/api/announcementApi';
import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { createOnce } from '@/core/data/createOnce';
import { isSame } from '@/core/data/mergeDetails';

/** A stored announcement, with what it would be sent as. */
const withStatus = ({ expires_at, ...stored }: Announcement) => ({
  ...stored,
  expires_at: expires_at && new Date(expires_at).toISOString(),
  status: stored.published_at ? ('published' as const) : ('draft' as const),
});
type Stored = ReturnType<typeof withStatus>;

/** Stores one announcement, a new one or a draft, and publishes it once, however often it is sent. */
export function createStoring(draftId?: string) {
  const create = createOnce<Partial<Stored>, Stored>();
  return async (academyId: string, announcement: AnnouncementDraft, accessToken: string) => {
    const update = async (id: string): Promise<Announcement> => {
      const stored = withStatus(await announcementApi.getForAcademy(academyId, id, accessToken));
      // An earlier attempt may have succeeded although its answer never came.
      if (isSame(stored, { ...stored, ...announcement })) return stored;
      return announcementApi.update(academyId, id, announcement, accessToken);
    };
    if (draftId) return update(draftId);
    return create(announcement, {
      list: async () =>
        (await announcementApi.listForAcademyPage(academyId, accessToken, { page_size: 100 })).data.map(withStatus),
      create: () => announcementApi.create(academyId, announcement, accessToken),
      update,
    });
  };
}
