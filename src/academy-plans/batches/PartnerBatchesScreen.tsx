import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';

import { type BatchFilter, isFound } from '@/attendance/shared/batchFilter';
import { BatchFilters } from '@/attendance/shared/BatchFilters';
import { useOpenAttendance } from '@/attendance/shared/useOpenAttendance';
import { useTodayBatches } from '@/attendance/shared/useTodayBatches';
import { useToday } from '@/core/data/useTime';
import { occursOn } from '@/core/domain/weeklySchedule';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { FloatingButton } from '@/ui/button/FloatingButton';
import { Figures } from '@/ui/card/Figures';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SignInCard } from '@/ui/loading/SignInCard';
import { type StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { BatchCard } from './BatchCard';
import { useBatchMenu } from './useBatchMenu';

const states = [
  { value: true, label: 'Active' },
  { value: false, label: 'Inactive' },
];

/** Every batch of an academy. Its managers change them here; its coaches see them, and open the attendance of today. */
export function PartnerBatchesScreen() {
  const { academyId, accessToken } = useAuth().session ?? {};
  if (academyId && accessToken) return <Batches key={academyId} />;
  return (
    <AppScreen>
      <SignInCard title="Academy access needed">Sign in to manage academy batches.</SignInCard>
    </AppScreen>
  );
}

function Batches() {
  const router = useRouter();
  const isManager = isAcademyManager(useAuth().session);
  const day = useToday();
  const today = useTodayBatches(day, 'Unable to load academy batches.');
  const { open, openingId, load } = useOpenAttendance(today);
  const { element: menuElement, changingId, open: openMenu } = useBatchMenu(today.reload);
  const [filter, setFilter] = useState<BatchFilter>({ search: '' });
  const [isActive, setIsActive] = useState(true);

  const { data, rows, academySports } = today;
  const active = rows.filter(({ batch }) => batch.is_active);

  const empty = (): ComponentProps<typeof StateCard> => {
    if (rows.length === 0) return noBatches;
    const { sport, search } = filter;
    if (!sport || search.trim() || !isActive) return noneFound;
    return {
      icon: 'calendar-alert',
      title: `No active ${sport} batches`,
      body: `Create an active ${sport} batch to cover this sport's plans.`,
      ...(isManager && {
        actionLabel: `Create ${sport} batch`,
        actionIcon: 'plus',
        actionHref: { pathname: '/partner-batch-editor', params: { sportType: sport } },
      }),
    };
  };

  return (
    <>
      <ListScreen
        load={load}
        items={rows.filter(({ batch, sport }) => batch.is_active === isActive && isFound(batch.name, sport, filter))}
        keyOf={({ batch }) => batch.id}
        renderItem={(row) => (
          <BatchCard
            row={row}
            today={day}
            openingId={openingId}
            onOpen={open}
            menu={isManager ? { changingId, open: openMenu } : undefined}
          />
        )}
        loading={{ icon: 'timer-sand', title: 'Loading batches', body: 'Fetching academy batch details.' }}
        failure={{ title: 'Could not load batches', retryLabel: 'Retry' }}
        empty={empty()}
        floatingAction={isManager && <FloatingButton icon="plus" label="Create batch" href="/partner-batch-editor" />}
      >
        <ScreenHeader
          embedded
          title="BATCHES"
          onBack={() => navigateBack(router, undefined, '/(coach)/profile')}
          rightSlot={<PartnerNotificationButton />}
        />
        <Figures
          figures={[
            { label: 'Total active', value: data && active.length, color: 'lime' },
            { label: 'Inactive', value: data && rows.length - active.length },
            {
              label: 'Today',
              value: data && active.filter(({ batch }) => occursOn(day, batch.schedule_summary)).length,
              color: 'lime',
            },
          ]}
        />
        <BatchFilters label="Search batches..." sports={academySports} filter={filter} onChange={setFilter} />
        <ChoiceRow compact choices={states} chosen={isActive} onChoose={setIsActive} />
      </ListScreen>
      {menuElement}
    </>
  );
}

const noBatches = {
  icon: 'account-group-outline',
  title: 'No batches yet',
  body: 'Create the academy’s first recurring attendance batch.',
} as const;
const noneFound = {
  icon: 'magnify',
  title: 'No batches found',
  body: 'Try another search or filter.',
} as const;
