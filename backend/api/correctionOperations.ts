/*
 * Holds the two sides of an attendance correction: players or their guardians ask, list and
 * withdraw, while academy staff list, read and decide. Both sides work on the same stored requests
 * through the same domain module. They are two objects because some entry names occur in both, and
 * each is checked against a different client type. Records are shaped by publicCorrection where a
 * handler looks them up or creates them itself.
 */
import { z } from 'zod';

import { type operationsApi as academyClient } from '@/core/api/operationsApi';
import { type playerApi as playerClient } from '@/core/api/playerApi';
import {
  approveCorrection,
  correctionsAt,
  correctionsOf,
  publicCorrection,
  rejectCorrection,
  requestCorrection,
  withdrawCorrection,
} from '@backend/domain/attendanceCorrections';
import { ownPlayer } from '@backend/domain/players';
import { type Answers, signedIn, staffWith } from '@backend/http/operation';
import { recordOf } from '@backend/state';

import { day, filledText } from './fields';

/**
 * No particular right is named, unlike the cash routes, which ask for view_revenue_payments. The
 * handlers made with it can also use the academy and the acting member.
 */
const staff = staffWith();
/**
 * Trimming comes first, so the limits count the text without outer blanks. Approving adds nullable
 * and may go without a note; rejecting adds a minimum of 3, so null is refused and " n " fails as
 * one character.
 */
const notes = z.string().trim().max(1000, 'Write at most 1000 characters.');

/** What players ask for. */
export const playerCorrections = {
  createAttendanceCorrection: signedIn(
    'POST /attendance-corrections',
    {
      body: {
        player_id: z.string(),
        enrollment_id: z.string(),
        batch_id: z.string(),
        session_date: day,
        issue_category: z.enum(['marked_incorrect_attendance', 'attendance_not_marked']),
        description: filledText('Describe what is wrong.'),
      },
    },
    ({ state, login, body }) => {
      // Called for its check alone, and the result is dropped. It must stay ahead of
      // requestCorrection, which gets no login and so cannot tell whose player the body names;
      // without it, a signed-in user could file requests for somebody else's player.
      ownPlayer(state, login, body.player_id);
      return publicCorrection(state, requestCorrection(state, body));
    },
  ),
  listAttendanceCorrections: signedIn(
    'GET /attendance-corrections',
    { query: { player_id: z.string() } },
    ({ state, login, query }) => correctionsOf(state, ownPlayer(state, login, query.player_id).id),
  ),
  withdrawAttendanceCorrection: signedIn(
    'POST /attendance-corrections/:correctionId/withdraw',
    {},
    ({ state, login, params }) => withdrawCorrection(state, login, params.correctionId),
  ),
} satisfies Answers<typeof playerClient>;

/** What an academy decides. */
export const academyCorrections = {
  listAttendanceCorrections: staff(
    'GET /attendance-corrections/academy/:academyId',
    { query: { request_status: z.enum(['pending', 'approved', 'rejected', 'cancelled']).optional() } },
    ({ state, academy, query }) => correctionsAt(state, academy.id, query.request_status),
  ),
  getAttendanceCorrection: staff(
    'GET /attendance-corrections/academy/:academyId/:correctionId',
    {},
    ({ state, params }) => publicCorrection(state, recordOf(state.attendanceCorrections, params.correctionId)),
  ),
  approveAttendanceCorrection: staff(
    'POST /attendance-corrections/academy/:academyId/:correctionId/approve',
    { body: { resolution_notes: notes.nullable() } },
    ({ state, member, params, body }) => approveCorrection(state, member, params.correctionId, body.resolution_notes),
  ),
  rejectAttendanceCorrection: staff(
    'POST /attendance-corrections/academy/:academyId/:correctionId/reject',
    { body: { resolution_notes: notes.min(3, 'Give a reason of at least 3 characters.') } },
    ({ state, member, params, body }) => rejectCorrection(state, member, params.correctionId, body.resolution_notes),
  ),
} satisfies Answers<typeof academyClient>;
