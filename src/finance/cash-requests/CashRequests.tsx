import { type ReactNode, useState } from 'react';

import { type CashRequest, type CashRequestStatusFilter } from '@/core/api/records/finance';
import { usePagedList } from '@/core/data/usePagedList';
import { countText } from '@/core/format';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { isSecondPress } from '@/platform/quickPress';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ListScreen } from '@/ui/screen/ListScreen';

import { CashActionCard } from './CashActionCard';
import { CashHistoryCard } from './CashHistoryCard';
import { CashRejectionModal } from './CashRejectionModal';
import { CashRequestSummary } from './CashRequestSummary';
import { type Decision } from './decideCash';
import { loadCashRequests, type Search, withDecided } from './loadCashRequests';
import { RequestListToolbar } from './RequestListToolbar';
import { RequestSection } from './RequestSection';
import { isAwaitingAction } from './requestTexts';
import { useCashDecisions } from './useCashDecisions';
import { useSettled } from './useSettled';

const filters: { value: CashRequestStatusFilter; label: string }[] = [
  { value: 'all', label: 'ALL' },
  { value: 'pending', label: 'PENDING' },
  { value: 'received', label: 'RECEIVED' },
  { value: 'cancelled', label: 'CANCELLED' },
  { value: 'rejected', label: 'REJECTED' },
  { value: 'refunded', label: 'REFUNDED' },
];

type CashRequestsProps = { header: ReactNode; academyId: string; accessToken: string };

export function CashRequests({ header, academyId, accessToken }: CashRequestsProps) {
  const alert = useTopAlert();
  const [search, setSearch] = useState<Search>({ sort_order: 'newest', status_filter: 'all' });
  const [rejected, setRejected] = useState<CashRequest>();
  const requests = usePagedList(loadCashRequests, [academyId, accessToken, search], {
    failure: 'Unable to load cash requests.',
    when: useIsWanted(),
  });
  const { reload, edit, items, newestPage: report } = requests;
  const { decide, actingOn } = useCashDecisions({
    academyId,
    accessToken,
    onDecided: async (before, now) => {
      // The sheet may be open for another one by now, with half a reason in it.
      setRejected((open) => (open?.id === before.id ? undefined : open));
      await reload();
      // In case that has failed: nobody is asked again about what is decided.
      edit((pages) => withDecided(pages, before, now));
    },
    onDone: alert.show,
    // It says for whom, and what to do.
    onFailure: (reason) => alert.showError(reason, { duration: 6000 }),
  });

  const { sort_order, status_filter: filter } = search;
  const waiting = items.filter(isAwaitingAction);
  const allWaiting = report?.pending_action_count ?? waiting.length;
  const awaitingCount = filter === 'pending' && report ? report.filtered_total : allWaiting;
  const historyCount =
    (filter === 'all' ? Math.max(0, (report?.total ?? 0) - awaitingCount) : report?.filtered_total) ?? 0;
  const awaiting = {
    title: 'AWAITING ACTION',
    count: `${awaitingCount} pending`,
    // Those that wait may stand on a later page.
    empty: awaitingCount === 0 && noneAwaiting,
    data: waiting,
  };
  const history = {
    title: 'REQUEST HISTORY',
    count: countText(historyCount, 'record'),
    empty: historyCount === 0 && (filter === 'all' ? noHistory : noneWith(filter)),
    data: items.filter((request) => !isAwaitingAction(request)),
  };
  const sections = [
    ...(filter === 'pending' || (filter === 'all' && awaitingCount > 0) ? [awaiting] : []),
    ...(filter === 'pending' ? [] : [history]),
  ];

  const places = sections
    .flatMap(({ data }) => data)
    .map(({ id, pending_cash_refund_id: refund }) => `${id} ${refund}`);
  const isSettled = useSettled([rejected?.id, requests.error, ...places].join());
  const press = (decision: Decision) => {
    if (isSettled && !isSecondPress()) void decide(decision);
  };

  return (
    <>
      <ListScreen
        load={requests}
        sections={report ? sections : []}
        renderHeading={(section) => {
          const { count, empty } = sections.find(({ title }) => title === section.title) ?? history;
          return (
            <RequestSection title={section.title} count={count}>
              {empty && <StateCard {...empty} />}
            </RequestSection>
          );
        }}
        renderItem={(request) =>
          isAwaitingAction(request) ? (
            <CashActionCard
              request={request}
              actingOn={actingOn}
              isSettled={isSettled}
              onApprove={() => press({ kind: 'approval', request })}
              onReject={() => setRejected(request)}
              onRefunded={() => press({ kind: 'refund', request })}
            />
          ) : (
            <CashHistoryCard request={request} />
          )
        }
        loading={{
          icon: 'timer-sand',
          title: 'Loading cash requests',
          body: 'Fetching pending requests and request history.',
        }}
        failure={{ title: 'Could not load cash requests' }}
        empty={noHistory}
        more="LOAD MORE REQUESTS"
      >
        {header}
        {report && (
          <>
            <CashRequestSummary awaiting={allWaiting} total={report.total} />
            <RequestListToolbar order={sort_order} onChange={(order) => setSearch({ ...search, sort_order: order })} />
            <ChoiceRow
              compact
              choices={filters}
              chosen={filter}
              onChoose={(status_filter) => setSearch({ ...search, status_filter })}
            />
          </>
        )}
      </ListScreen>
      <CashRejectionModal
        request={rejected}
        isRejecting={actingOn !== undefined && actingOn === rejected?.id}
        onReject={(request, reason) => void decide({ kind: 'rejection', request, reason })}
        onClose={() => actingOn === undefined && setRejected(undefined)}
      />
      {alert.element}
    </>
  );
}

const noneAwaiting = {
  icon: 'cash-check',
  title: 'No cash action needed',
  body: 'New cash confirmations and manual refund requests will appear here.',
} as const;
const noHistory = {
  icon: 'history',
  title: 'No request history',
  body: 'Approved, rejected, cancelled, and refunded cash requests will remain visible here.',
} as const;
const noneWith = (filter: string) =>
  ({
    icon: 'history',
    title: `No ${filter} requests`,
    body: `There are no cash requests with the ${filter} status.`,
  }) as const;
