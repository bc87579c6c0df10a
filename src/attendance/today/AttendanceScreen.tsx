import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type BatchFilter } from '@/attendance/shared/batchFilter';
import { BatchFilters } from '@/attendance/shared/BatchFilters';
import { ANY_SPORT } from '@/attendance/shared/todayBatches';
import { useTodayBatches } from '@/attendance/shared/useTodayBatches';
import { formatDate } from '@/core/calendar';
import { useToday } from '@/core/data/useTime';
import { uniqueSports } from '@/core/domain/sports';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AttendanceHistory } from './AttendanceHistory';
import { TodayAttendance } from './TodayAttendance';

const views = [
  { value: 'today', label: 'Today' },
  { value: 'history', label: 'History' },
] as const;

/** What the tab shows of an academy. */
type Shown = { academyId?: string; view: (typeof views)[number]['value']; batchId?: string; filter: BatchFilter };

/** The Attendance tab: the batches of today, and the sessions before. */
export function AttendanceScreen() {
  const { accessToken, academyId } = useAuth().session ?? {};
  const { view = 'today', batchId, from } = useRouteParams('/(coach)/batches');
  const wanted: Shown = { academyId, view, batchId, filter: { search: '' } };
  const [shown, show] = useState(wanted);
  // What the tab was opened for in one academy says nothing about another.
  if (shown.academyId !== academyId) show({ ...wanted, view: 'today', batchId: undefined });
  useOpening(() => show(wanted));

  if (accessToken && academyId) return <Attendance key={academyId} shown={shown} show={show} from={from} />;
  return (
    <AppScreen>
      {accessToken ? (
        <StateCard
          icon="office-building-outline"
          title="Join an academy to use attendance"
          body="Batches and attendance become available after an academy links your coach account."
          actionLabel="Activate invite"
          actionHref="/staff-activate"
        />
      ) : (
        <SignInCard title="Coach login needed">Log in to manage attendance.</SignInCard>
      )}
    </AppScreen>
  );
}

type AttendanceProps = { shown: Shown; show: (shown: Shown) => void; from?: Route };

function Attendance({ shown, show, from }: AttendanceProps) {
  const router = useRouter();
  const { view, batchId, filter } = shown;
  const day = useToday();
  const today = useTodayBatches(day, 'Unable to load attendance.');
  const rows = today.rows.filter(({ batch }) => batch.is_active);
  const sports = uniqueSports([...today.academySports, ...rows.map((row) => row.sport)]);

  const top = (
    <>
      <ScreenHeader
        embedded
        title="ATTENDANCE"
        subtitle={formatDate(day, 'ddd, D MMM')}
        onBack={() => navigateBack(router, from, '/(coach)/home')}
        rightSlot={<PartnerNotificationButton />}
      />
      <ChoiceRow role="tab" choices={views} chosen={view} onChoose={(chosen) => show({ ...shown, view: chosen })} />
    </>
  );
  const filters = (
    <BatchFilters
      label="Search batches"
      placeholder="Search for a batch..."
      clearLabel="Clear batch search"
      sports={sports.filter((name) => name !== ANY_SPORT)}
      filter={filter}
      onChange={(changed) => show({ ...shown, filter: changed })}
    />
  );
  const shared = { top, filters, filter };
  return view === 'today' ? (
    <TodayAttendance {...shared} today={today} rows={rows} />
  ) : (
    <AttendanceHistory {...shared} batchId={batchId} day={day} />
  );
}
