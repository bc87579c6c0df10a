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
import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AttendanceHistory } from './AttendanceHistory';
import { TodayAttendance } from './TodayAttendance';

const views = [
  { value: 'today', label: 'Today' },
  { value: 'history', label: 'History' },
] as const;

/** The Attendance tab: the batches of today, and the sessions before. */
export function AttendanceScreen() {
  const { accessToken, academyId } = useAuth().session ?? {};
  if (accessToken && academyId) return <Attendance key={academyId} />;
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
        <StateCard
          icon="lock-outline"
          title="Coach login needed"
          body="Log in to manage attendance."
          actionLabel="Login"
          actionHref="/sign-in"
        />
      )}
    </AppScreen>
  );
}

function Attendance() {
  const router = useRouter();
  const params = useRouteParams('/(coach)/batches');
  const [view, setView] = useState<'today' | 'history'>(params.view ?? 'today');
  useOpening(() => setView(params.view ?? 'today'));
  const [filter, setFilter] = useState<BatchFilter>({ search: '' });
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
        onBack={() => navigateBack(router, params.from, '/(coach)/home')}
        rightSlot={<PartnerNotificationButton />}
      />
      <ChoiceRow role="tab" choices={views} chosen={view} onChoose={setView} />
    </>
  );
  const filters = (
    <BatchFilters
      label="Search for a batch..."
      clearLabel="Clear batch search"
      sports={sports.filter((name) => name !== ANY_SPORT)}
      filter={filter}
      onChange={setFilter}
    />
  );
  const shared = { top, filters, filter };
  return view === 'today' ? (
    <TodayAttendance {...shared} today={today} rows={rows} />
  ) : (
    <AttendanceHistory {...shared} batchId={params.batchId} />
  );
}
