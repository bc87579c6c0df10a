/*
 * Lists platform announcements without an access token; absent or blank filters drop out, so a
 * bare call asks for "/platform-announcements?page_size=20".
 */
import { apiRequest } from './client';
import { query } from './path';
import { type PlatformAnnouncement } from './records/announcement';

type BannerOptions = { placement?: string; audience?: string; page_size?: number };

export const platformAnnouncementApi = {
  listPublished: ({ placement, audience, page_size = 20 }: BannerOptions = {}) =>
    apiRequest<PlatformAnnouncement[]>(`/platform-announcements${query({ placement, audience, page_size })}`),
};
