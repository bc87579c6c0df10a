import {
  type AttendanceCorrectionRequest,
  type AttendanceRecord,
  type NewAttendanceCorrection,
  type TrainingSession,
} from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type Enrollment, type ValidityAdjustment } from '@/core/api/records/enrollment';
import { type Plan } from '@/core/api/records/plan';

import { type StaffRecord } from './staff';

export type PlanRecord = Omit<Plan, 'has_batch_coverage'>;

export type BatchRecord = Pick<
  Batch,
  'id' | 'name' | 'sport_type' | 'level' | 'schedule_summary' | 'is_active' | 'attendance_mode' | 'coach_user_id'
> & { academy_id: string; branch_id: string | null };

/** The purchase of a plan. How it stands follows from its payments, its marks and the calendar: see `standingOf`. */
export type EnrollmentRecord = Pick<
  Enrollment,
  'id' | 'academy_id' | 'player_id' | 'plan_template_id' | 'enrollment_source' | 'assigned_batch_id'
> & {
  /** What the plan cost on that day. */
  price_minor: number;
  created_at: string;
  cancelled_at: string | null;
  validity_changes: ValidityAdjustment[];
};

/** A batch on one date. */
export type SessionRecord = Omit<TrainingSession, 'status'> & { academy_id: string };

/** An enrollment's mark in a session; a "present" uses one of its sessions. */
export type AttendanceMark = AttendanceRecord & { marked_by_id: string; marked_by_role: StaffRecord['staff_role'] };

/** What a player says of a mark, and what became of that. */
export type CorrectionRecord = NewAttendanceCorrection &
  Pick<AttendanceCorrectionRequest, 'id' | 'status' | 'created_at' | 'reviewed_at' | 'resolution_notes'> & {
    academy_id: string;
    reviewed_by_id: string | null;
  };
