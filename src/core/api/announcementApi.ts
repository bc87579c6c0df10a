import { apiRequest, apiRequestWithMeta } from './client';
import { type PageOptions, paginationQuery, path } from './path';
import { type Announcement, type AnnouncementDraft } from './records/announcement';
import { type Page } from './records/page';

type FeedOptions = PageOptions & {
  /** Asks for those alone that the home screen shows. */
  home_relevant?: boolean;
};

/** The announcements that reach the signed-in player. */
const listMinePage = (accessToken: string, options?: FeedOptions) =>
  apiRequestWithMeta<Page<Announcement>>(`/announcements/me${paginationQuery(options)}`, { accessToken });

export const announcementApi = {
  listMinePage,
  listMine: async (accessToken: string, options?: FeedOptions) => (await listMinePage(accessToken, options)).data,
  getMine: (announcementId: string, accessToken: string) =>
    apiRequest<Announcement>(path`/announcements/me/${announcementId}`, { accessToken }),
  listForAcademyPage: (academyId: string, accessToken: string, options?: PageOptions) =>
    apiRequestWithMeta<Page<Announcement>>(path`/academies/${academyId}/announcements` + paginationQuery(options), {
      accessToken,
    }),
  getForAcademy: (academyId: string, announcementId: string, accessToken: string) =>
    apiRequest<Announcement>(path`/academies/${academyId}/announcements/${announcementId}`, { accessToken }),
  create: (academyId: string, announcement: AnnouncementDraft, accessToken: string) =>
    apiRequest<Announcement>(path`/academies/${academyId}/announcements`, {
      method: 'POST',
      body: announcement,
      accessToken,
    }),
  update: (academyId: string, announcementId: string, announcement: AnnouncementDraft, accessToken: string) =>
    apiRequest<Announcement>(path`/academies/${academyId}/announcements/${announcementId}`, {
      method: 'PATCH',
      body: announcement,
      accessToken,
    }),
};
