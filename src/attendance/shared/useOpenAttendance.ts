import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { todayIso } from '@/core/calendar';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { sessionTimes } from '@/core/domain/weeklySchedule';
import { openRoute } from '@/core/navigation/routeHelpers';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';
import { type ListLoad } from '@/ui/screen/ListEnd';

import { type TodayBatchRow } from './todayBatches';

/**
 * Opens the list of who comes to a batch today, and before that the batch's session of today, if nobody has yet. Why one
 * didn't open shows like a failure of the list that it stands in.
 */
export function useOpenAttendance(list: ListLoad) {
  const router = useRouter();
  const { academyId, accessToken } = useAuth().session ?? {};
  const [openingId, setOpeningId] = useState('');
  const opening = useAction(
    async ({ batch, sport, session }: TodayBatchRow) => {
      if (!academyId || !accessToken) return undefined;
      setOpeningId(batch.id);
      const isOfToday = session?.session_date === todayIso();
      const { id: sessionId } = isOfToday ? session : await startSession(academyId, batch, accessToken);
      return {
        academyId,
        batchId: batch.id,
        batchName: batch.name,
        sessionId,
        sport,
        batchSchedule: batch.schedule_summary ?? '',
      };
    },
    {
      failure: 'Unable to open attendance.',
      onDone: (params) => {
        // Who has changed to another academy meanwhile stays in that one.
        if (params && params.academyId === appSession.getState().session?.academyId) {
          openRoute(router, { pathname: '/coach-attendance', params });
        }
      },
    },
  );
  // Whatever loads the list anew, its failures are those of that load from then on.
  const forget = useEffectEvent(() => opening.say());
  useEffect(() => {
    if (list.isLoading) forget();
  }, [list.isLoading]);

  return {
    open: opening.run,
    /** While one opens, the others wait. */
    openingId: opening.isRunning ? openingId : undefined,
    load: { ...list, error: list.error ?? opening.error },
  };
}

/** Another phone may have been faster. */
function startSession(academyId: string, { id: batch_id, schedule_summary }: Batch, accessToken: string) {
  const day = { batch_id, session_date: todayIso() };
  const started = operationsApi.createSession(academyId, { ...day, ...sessionTimes(schedule_summary) }, accessToken);
  return unlessDone(started, async () => (await operationsApi.listSessions(academyId, accessToken, day))[0]);
}
