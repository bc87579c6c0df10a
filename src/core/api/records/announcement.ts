export type AnnouncementCategory =
  | 'general'
  | 'holiday'
  | 'schedule'
  | 'event'
  | 'maintenance'
  | 'billing'
  | 'emergency';

export type AnnouncementPriority = 'normal' | 'important' | 'urgent';

export type AnnouncementAudience = 'all_players' | 'staff' | 'batch_players' | 'branch_players';

/** An academy's message to its players or staff. */
export type Announcement = {
  id: string;
  academy_id: string;
  academy_name: string | null;
  title: string;
  body: string;
  /** Records written elsewhere may have none. */
  category: AnnouncementCategory | '' | null;
  priority: AnnouncementPriority;
  audience_type: AnnouncementAudience;
  batch_id: string | null;
  branch_id: string | null;
  /** Null for a draft. */
  published_at: string | null;
  expires_at: string | null;
};

export type AnnouncementDraft = {
  title: string;
  body: string;
  category: Announcement['category'];
  priority: AnnouncementPriority;
  expires_at: string;
  status: 'draft' | 'published';
} & (
  | { audience_type: Exclude<AnnouncementAudience, 'batch_players'> }
  | { audience_type: 'batch_players'; batch_id: string }
);

/** A banner of Kevrando itself. */
export type PlatformAnnouncement = {
  id: string;
  title: string;
  body: string;
  image_url: string | null;
  /** A route of the app or a web link. */
  action_url: string | null;
};
