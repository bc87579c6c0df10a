import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { countText } from '@/core/format';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { Text } from '@/ui/text/Text';

import { BatchHeading } from './BatchHeading';
import {
  type Changes,
  isTime,
  pastDateOptions,
  type PastRow,
  pendingChanges,
  toAdjustment,
  togglePlayer,
  typedTime,
  withChanges,
} from './pastAttendanceRules';
import { PastPlayerCard } from './PastPlayerCard';
import { PendingChangesBar } from './PendingChangesBar';
import { SaveDialog } from './SaveDialog';
import { savePastChanges } from './savePastChanges';
import { SessionTimeFields } from './SessionTimeFields';
import { usePastRoster } from './usePastRoster';

type PastAttendanceProps = { academyId: string; opened: RouteParams<'/partner-past-attendance'> };

const unchanged: Changes = {};
const history = { pathname: '/(coach)/batches', params: { view: 'history' } } as const;

export function PastAttendance({ academyId, opened }: PastAttendanceProps) {
  const router = useRouter();
  const { accessToken = '', staffRole } = useAuth().session ?? {};
  const isCoach = staffRole === 'coach';
  const { batchId = '' } = opened;
  const [day, setDay] = useState(opened.sessionDate ?? '');
  // Once it has been used it stays, however few it finds.
  const [search, setSearch] = useState<string>();
  const [isAsking, setIsAsking] = useState(false);
  const { show, showError, element } = useTopAlert();
  const today = useToday();

  const past = usePastRoster({ academyId, batchId, day, accessToken, search: search ?? '' });
  const { batch, schedule, needsTimes, roster, isLoading, error } = past;
  const { items } = roster;

  /** The opener knows those of one session. */
  const timesOn = (wanted: string) => {
    const { startsAt, endsAt } = wanted === opened.sessionDate ? opened : {};
    return { startsAt: typedTime(startsAt), endsAt: typedTime(endsAt) };
  };
  const { fields, values, put, giveUp, save, isSaving } = useEditor(
    { changes: unchanged, reason: '', ...timesOn(day) },
    {
      sent: ({ changes, startsAt, endsAt }) => ({ changes: pendingChanges(changes, items), startsAt, endsAt }),
      save: async ({ changes, ...entered }) => {
        const adjustment = toAdjustment({ ...entered, changes: pendingChanges(changes, items) }, day, schedule);
        const { added_count, removed_count } = await savePastChanges(academyId, batchId, adjustment, accessToken);
        put({ changes: unchanged, reason: '' });
        // Nobody waits for it: the changes are made.
        void roster.reload().then(() => show(`Attendance updated: ${added_count} added, ${removed_count} removed.`));
      },
      failure: 'Unable to save past attendance.',
      onFailure: (reason) => {
        setIsAsking(false);
        showError(reason);
        // The answer may have got lost: the whole list tells what has changed.
        if (search) setSearch('');
        else void roster.reload();
      },
    },
  );
  const [chosen, choose] = useField(fields.changes);
  const pending = pendingChanges(chosen, items);
  const actions = Object.values(pending);
  const added = actions.filter((action) => action === 'mark_present').length;
  const removed = actions.length - added;
  const hasChanges = actions.length > 0;
  if (isAsking && !hasChanges) setIsAsking(false);

  const toggle = (row: PastRow) => choose(togglePlayer(pendingChanges(values().changes, items), row));
  const selectDate = (wanted: string) => {
    if (wanted === day) return;
    if (hasChanges) {
      showError('Clear pending changes before selecting another date.');
      return;
    }
    giveUp(() => {
      put({ changes: unchanged, ...timesOn(wanted) });
      setSearch(undefined);
      setDay(wanted);
    });
  };
  const saveChanges = () => {
    const { reason, startsAt, endsAt } = values();
    if (reason.trim().length < 3) showError('Add a short reason for this historical correction.');
    else if (needsTimes && !(isTime(startsAt) && isTime(endsAt))) {
      showError('Enter valid start and end times in HH:MM format.');
    } else void save();
  };
  /** A pull begins anew with the players; after a failure it is only the next try. */
  const reload = async () => {
    if (error !== undefined || !hasChanges) await past.reload();
    else {
      giveUp(() => {
        put({ changes: unchanged });
        return past.reload();
      });
    }
  };

  return (
    <>
      <ListScreen
        load={{ ...roster, isLoading, error, reload }}
        items={withChanges(items, pending)}
        renderItem={(row) => <PastPlayerCard row={row} onToggle={toggle} />}
        loading={loading}
        failure={{ title: 'Could not open past attendance', retryLabel: 'Retry' }}
        empty={!batchId ? noBatch : day ? noPlayers : noDate}
        more={`LOAD MORE (${roster.remaining})`}
      >
        <ScreenHeader
          embedded
          title="PAST ATTENDANCE"
          subtitle={`Edit attendance from the previous ${isCoach ? '48 hours' : '30 days'}.`}
          subtitleNumberOfLines={2}
          onBack={() => navigateBack(router, opened.from, history)}
          rightSlot={<PartnerNotificationButton />}
        />
        {batchId !== '' && (
          <>
            <BatchHeading
              batch={batch}
              name={opened.batchName || (isLoading ? 'Loading batch...' : 'Selected batch')}
              sport={opened.sport}
            />
            <Text role="heading" look="sectionTitle">
              Previous date
            </Text>
            <ChoiceRow choices={pastDateOptions(today, isCoach ? 3 : 30)} chosen={day} onChoose={selectDate} />
          </>
        )}
        {needsTimes && day !== '' && <SessionTimeFields startsAt={fields.startsAt} endsAt={fields.endsAt} />}
        {batchId !== '' && day !== '' && (
          <CountedTitle count={isLoading || error !== undefined ? undefined : countText(roster.total, 'player')}>
            Players
          </CountedTitle>
        )}
        {(items.length > 5 || search !== undefined) && (
          <SearchField
            label="Search player name or mobile"
            value={search ?? ''}
            onChange={setSearch}
            clearLabel="Clear player search"
          />
        )}
      </ListScreen>
      {hasChanges && <PendingChangesBar {...{ added, removed }} onReview={() => setIsAsking(true)} />}
      <SaveDialog
        visible={isAsking}
        {...{ added, removed, isSaving }}
        reason={fields.reason}
        onSave={saveChanges}
        onClose={() => setIsAsking(false)}
      />
      {element}
    </>
  );
}

const loading = {
  icon: 'timer-sand',
  title: 'Loading players',
  body: 'Checking eligibility on the selected session date.',
} as const;
const noBatch = {
  icon: 'calendar-search',
  title: 'Select a batch first',
  body: 'Return to Attendance History and choose the batch you want to correct.',
} as const;
const noDate = { icon: 'calendar-search', title: 'Select a date', body: 'Its players appear here.' } as const;
const noPlayers = {
  icon: 'account-search-outline',
  title: 'No eligible players',
  body: 'No players were eligible for this batch on the selected date.',
} as const;
