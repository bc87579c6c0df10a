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

/** A group that trains every week, as the academy's staff see it. */
export type Batch = {
  id: string;
  name: string;
  /** The sport's display name. */
  sport_type: string | null;
  /** None is the same as "All levels". */
  level: BatchLevel | null;
  /** "Mon, Fri • 17:00 - 18:30" */
  schedule_summary: string | null;
  is_active: boolean;
  attendance_mode: BatchAttendanceMode;
  coach_user_id: string | null;
  assigned_player_count: number;
  can_delete: boolean;
  /** Why it can't be deleted. */
  delete_blocker: string | null;
};

export type NewBatch = Pick<
  Batch,
  'name' | 'sport_type' | 'level' | 'schedule_summary' | 'is_active' | 'attendance_mode'
>;

/** New details; or the whole list of assigned players, whether the batch runs, or its coach, each alone. */
export type BatchChanges =
  | NewBatch
  | { assigned_enrollment_ids: string[] }
  | Pick<Batch, 'is_active'>
  | Pick<Batch, 'coach_user_id'>;

/** A player whom the academy assigned to a batch. */
export type BatchMembership = {
  enrollment_id: string;
  player_id: string;
  player_name: string;
  plan_name: string;
  remaining_sessions: number;
};
