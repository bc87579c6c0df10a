import { type Branch, type PublicBranch } from './academy';

export type BatchLevel = 'All levels' | 'Beginner' | 'Intermediate' | 'Advanced';

/** Open to every player with a plan of its sport, or to those whom the academy assigns. */
export type BatchAttendanceMode = 'open' | 'assigned';

/** A batch as players see it. */
export type PublicBatch = {
  id: string;
  academy_id: string;
  name: string;
  /** The sport's display name. */
  sport_type: string | null;
  level: BatchLevel | null;
  attendance_mode: BatchAttendanceMode;
  /** "HH:MM" */
  starts_at: string | null;
  /** "HH:MM" */
  ends_at: string | null;
  /** Names of days. */
  recurring_days: string[];
  venue: (PublicBranch & Pick<Branch, 'address_line_1' | 'address_line_2'>) | null;
  coach: { full_name: string; profile_image_url: string | null } | null;
};

export type PublicBatchPage = {
  data: {
    items: PublicBatch[];
    /** Of all the academy's public batches. */
    available_sports: string[];
  };
  meta: { total: number };
};
