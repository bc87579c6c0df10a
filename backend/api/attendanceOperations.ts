/*
 * Answers the staff's requests about training sessions and attendance. Sessions are listed and
 * started here, players are marked present or unmarked, and what is past is looked up and
 * corrected separately, with a reason. Each operation checks its input, takes the page fields out
 * of the query where there are any, and hands the rest to the domain. What comes back from a
 * search is then cut to the page that was asked for.
 */
import { z } from 'zod';

import { type operationsApi as client } from '@/core/api/operationsApi';
import { sessionsOf, startSession, undoMark } from '@backend/domain/attendance';
import {
  adjustPastAttendance,
  attendanceRoster,
  markAttendance,
  marksOf,
  pastRoster,
  pastSessions,
} from '@backend/domain/attendanceRosters';
import { type Answers, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';
import { recordOf } from '@backend/state';

import { day, filter } from './fields';

/**
 * No role is named, unlike where managers are required, so coaches can use these operations as
 * well.
 */
const staff = staffWith();
/**
 * Optional in both places that use them, starting a session and correcting a past one.
 */
const times = { starts_at: z.string().optional(), ends_at: z.string().optional() };

/**
 * Presence is the only thing that is marked: 'present' is the one status accepted, and taking it
 * back means deleting the record. A correction of the past does both in one request, by
 * mark_present and remove_present. It needs at least one change and a reason of three characters
 * after trimming, so ' ok ' is too short.
 */
export const attendanceOperations = {
  listSessions: staff(
    'GET /academies/:academyId/sessions',
    {
      query: {
        batch_id: filter,
        session_date: day.optional(),
        status: z.enum(['scheduled', 'completed', 'cancelled']).optional(),
      },
    },
    ({ state, academy, query }) => sessionsOf(state, academy.id, query),
  ),
  createSession: staff(
    'POST /academies/:academyId/sessions',
    { body: { batch_id: z.string(), session_date: day, ...times } },
    ({ state, academy, body: { batch_id, session_date, ...hours } }) => {
      // What is left of the body after the batch and the date are the two optional times. The
      // batch is looked up first, because startSession works on the record and not on its id.
      const { id } = startSession(state, recordOf(state.batches, batch_id), session_date, hours);
      // Reads the new session back through the function that also serves the list, so the app gets
      // it in the same form from both. Searching by batch narrows the list, and the id picks the
      // one just started.
      return sessionsOf(state, academy.id, { batch_id }).find((session) => session.id === id)!;
    },
  ),
  listAttendancePage: staff(
    'GET /academies/:academyId/attendance',
    {
      query: {
        batch_id: filter,
        session_id: filter,
        session_date: day.optional(),
        player_id: filter,
        status: filter,
        q: filter,
        ...pageFields,
      },
    },
    ({ state, academy, query: { page, page_size, ...search } }) =>
      pageOf(marksOf(state, academy.id, search), { page, page_size }),
  ),
  listBatchAttendanceRoster: staff(
    'GET /academies/:academyId/batches/:batchId/attendance-roster',
    { query: { session_id: z.string(), q: filter, ...pageFields } },
    ({ state, params, query: { session_id, page, page_size, ...search } }) =>
      pageOf(attendanceRoster(state, params.batchId, session_id, search), { page, page_size }),
  ),
  markAttendance: staff(
    'POST /attendance',
    {
      body: {
        academy_id: z.string(),
        batch_id: z.string(),
        records: z.array(
          z.strictObject({ session_id: z.string(), enrollment_id: z.string(), status: z.literal('present') }),
        ),
      },
    },
    ({ state, member, body }) => markAttendance(state, member, body),
  ),
  undoAttendance: staff('DELETE /attendance/:recordId', {}, ({ state, params }) => undoMark(state, params.recordId)),
  listPastAttendanceSessions: staff(
    'GET /academies/:academyId/attendance-sessions',
    {
      query: {
        date_from: day.optional(),
        date_to: day.optional(),
        batch_id: filter,
        sport_type: filter,
        ...pageFields,
      },
    },
    ({ state, member, query: { page, page_size, ...search } }) =>
      pageOf(pastSessions(state, member, search), { page, page_size }),
  ),
  listPastAttendanceRoster: staff(
    'GET /academies/:academyId/batches/:batchId/past-attendance-roster',
    { query: { session_date: day, q: filter, ...pageFields } },
    ({ state, member, params, query: { session_date, page, page_size, ...search } }) =>
      pageOf(pastRoster(state, member, params.batchId, session_date, search), { page, page_size }),
  ),
  adjustPastAttendance: staff(
    'POST /academies/:academyId/batches/:batchId/past-attendance',
    {
      body: {
        session_date: day,
        ...times,
        reason: z.string().trim().min(3, 'Give a reason for this correction.'),
        changes: z
          .array(z.strictObject({ enrollment_id: z.string(), action: z.enum(['mark_present', 'remove_present']) }))
          .min(1, 'Change at least one player.'),
      },
    },
    ({ state, member, params, body }) => adjustPastAttendance(state, member, params.batchId, body),
  ),
} satisfies Answers<typeof client>;
