import { type Announcement, type PlatformAnnouncement } from '@/core/api/records/announcement';
import { type Notification } from '@/core/api/records/notification';
import { type SupportCase, type SupportCaseRequest, type SupportMessage } from '@/core/api/records/support';
import { type AppVariant } from '@/core/buildConfig';

/** A link that opens a screen of an edition. */
export type Mail = { to: string; edition: AppVariant; path: string };

export type NotificationRecord = Omit<Notification, 'related_entity_status'> & { login_id: string };

export type AnnouncementRecord = Omit<Announcement, 'academy_name'>;

export type BannerRecord = PlatformAnnouncement & { placement: string; audience: string };

/** What somebody asks the support of Kevrando, and all that was said about it. */
export type SupportCaseRecord = Omit<SupportCaseRequest, 'message'> &
  Pick<SupportCase, 'id' | 'reference' | 'status' | 'priority' | 'created_at' | 'resolution_summary'> & {
    login_id: string;
    resolved_at: string | null;
    messages: MessageRecord[];
  };

type MessageRecord = Omit<SupportMessage, 'attachments'> & {
  attachments: NonNullable<SupportMessage['attachments']>;
  /** By who asked; their own messages count as read. */
  read_at: string | null;
};
