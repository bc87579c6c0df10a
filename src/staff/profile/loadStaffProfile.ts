import { operationsApi } from '@/core/api/operationsApi';
import { loadMember } from '@/staff/shared/loadMember';

import { type Person } from './person';
import { readCoachProfile } from './readCoachProfile';

/** A member with the active batches that they coach now, and the trainings of those that have taken place. */
export async function loadStaffProfile(academyId: string, staffId: string, accessToken: string) {
  const [member, batches, sessions] = await Promise.all([
    loadMember(academyId, staffId, accessToken),
    operationsApi.listBatches(academyId, accessToken),
    operationsApi.listSessions(academyId, accessToken, { status: 'completed' }),
  ]);
  const coached = batches.filter(
    ({ is_active, coach_user_id }) => is_active && member.user_id && coach_user_id === member.user_id,
  );
  const ids = new Set(coached.map(({ id }) => id));
  const person: Person = {
    ...member,
    assigned_sports: member.assigned_sports ?? [],
    coach_profile: readCoachProfile(member.coach_profile),
  };
  return {
    person,
    batches: coached.length,
    sessions: sessions.filter(({ status, batch_id }) => status === 'completed' && ids.has(batch_id)).length,
  };
}
