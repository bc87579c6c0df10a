import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatDate } from '@/core/calendar';
import { useToday } from '@/core/data/useTime';
import { navigateBack, popToRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { isSecondPress, rememberPress } from '@/platform/quickPress';
import { Button } from '@/ui/button/Button';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Notice } from '@/ui/form/Notice';
import { SearchField } from '@/ui/form/SearchField';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { FailedMarks } from './FailedMarks';
import { RosterCard } from './RosterCard';
import {
  collapsePlayerEnrollments,
  formatSessionContext,
  isMarked,
  isShown,
  type RosterFilter,
  type RosterRow,
} from './rosterRules';
import { SessionCard } from './SessionCard';
import { useMarking } from './useMarking';
import { type SessionIds, useSessionRoster } from './useSessionRoster';
import { useUndo } from './useUndo';

type SessionRosterProps = Pick<RouteParams<'/coach-attendance'>, 'batchName' | 'batchSchedule' | 'sport' | 'from'> & {
  ids: SessionIds;
};

const filters = [
  { value: 'all', label: 'All players' },
  { value: 'adults', label: 'Adults' },
  { value: 'minors', label: 'Minors' },
  { value: 'present', label: 'Present' },
] as const;

export function SessionRoster({ ids, batchName, batchSchedule, sport, from }: SessionRosterProps) {
  const router = useRouter();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<RosterFilter>('all');
  const { show, showError, element } = useTopAlert();

  const roster = useSessionRoster(ids, search);
  const { session, items, presentCount, put, reload, remaining, hasMore } = roster;
  const undo = useUndo(ids, { put, reload, show, showError });
  const { presses, failed, markPresent, retry } = useMarking(ids, {
    items,
    isPartial: hasMore || search !== '' || roster.isLoading,
    put,
    reload,
    show,
    showError,
  });
  const today = useToday();
  // The phone may have slept over night.
  const isOfAnotherDay = session !== undefined && session.session_date !== today;

  const rows = (session ? collapsePlayerEnrollments(items, session.session_date, sport) : []).map((row) => ({
    ...row,
    press: presses[row.player_id]?.state,
  }));
  const underWay = rows.filter((row) => row.press === 'sent' && !isMarked(row)).length;
  const isFiltered = search !== '' || filter !== 'all';

  const mark = (row: RosterRow) => {
    rememberPress();
    markPresent(row);
  };
  /** Where a hasty finger has just marked someone, "UNDO" may stand by now. */
  const askToUndo = (row: RosterRow) => {
    if (!isSecondPress()) undo.ask(row);
  };

  return (
    <>
      <ListScreen
        load={roster}
        items={rows.filter((row) => isShown(row, filter, search))}
        renderItem={(row) => <RosterCard row={row} isLocked={isOfAnotherDay} onMark={mark} onUndo={askToUndo} />}
        loading={{ icon: 'timer-sand', title: 'Loading players', body: 'Checking academy enrollments and attendance.' }}
        failure={{ title: 'Could not load attendance' }}
        empty={hasMore ? noneYet : isFiltered ? noneFound : noPlayers}
        more={`LOAD MORE (${remaining})`}
        foot={failed.length > 0 && <View style={styles.aboveBar} />}
      >
        <ScreenHeader
          embedded
          title="ATTENDANCE"
          onBack={() => navigateBack(router, from, '/(coach)/batches')}
          rightSlot={<PartnerNotificationButton />}
        />
        <SessionCard
          batchName={roster.batchName ?? batchName}
          sport={sport}
          context={formatSessionContext(session, today, batchSchedule)}
          isToday={!isOfAnotherDay}
          presentCount={presentCount === undefined ? undefined : presentCount + underWay}
        />
        {isOfAnotherDay && (
          <Notice
            tone="warning"
            title={`This session was on ${formatDate(session.session_date, 'dddd, D MMM')}`}
            action={
              <Button small onPress={() => popToRoute(router, '/(coach)/batches')}>
                Open today
              </Button>
            }
          >
            Mend its attendance in the history.
          </Notice>
        )}
        <SearchField
          label="Search player name or mobile"
          value={search}
          onChange={setSearch}
          clearLabel="Clear player search"
        />
        <ChoiceRow choices={filters} chosen={filter} onChoose={setFilter} />
      </ListScreen>
      {failed.length > 0 && <FailedMarks failed={failed} onRetry={retry} />}
      {undo.element}
      {element}
    </>
  );
}

const noPlayers = {
  icon: 'account-search-outline',
  title: 'No eligible players',
  body: 'Only players with active plans and remaining sessions appear here.',
} as const;
const noneFound = {
  icon: 'account-search-outline',
  title: 'No matching players',
  body: 'Try another search or player filter.',
} as const;
const noneYet = {
  icon: 'account-search-outline',
  title: 'No matching players',
  body: 'Load more players, or try another search or player filter.',
} as const;

// After a while without a network, many are named there.
const styles = StyleSheet.create({ aboveBar: { height: 120 } });
