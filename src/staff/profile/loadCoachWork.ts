import { operationsApi } from '@/core/api/operationsApi';

/** How many active batches somebody coaches now, and how many trainings of those have taken place. */
export async function loadCoachWork(academyId: string, userId: string, accessToken: string) {
  const [batches, sessions] = await Promise.all([
    operationsApi.listBatches(academyId, accessToken),
    operationsApi.listSessions(academyId, accessToken, { status: 'completed' }),
  ]);
  const coached = batches.filter(({ is_active, coach_user_id }) => is_active && coach_user_id === userId);
  const ids = new Set(coached.map(({ id }) => id));
  return {
    batches: coached.length,
    sessions: sessions.filter(({ status, batch_id }) => status === 'completed' && ids.has(batch_id)).length,
  };
}
