import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { CardLine } from '@/ui/card/CardLine';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ListScreen } from '@/ui/screen/ListScreen';

import { CashPaymentSettingsCard } from './CashPaymentSettingsCard';
import { CashRequestsNavigationCard } from './CashRequestsNavigationCard';
import { CommissionRuleCard } from './CommissionRuleCard';
import { type Finance, type FinanceQuery, isSameQuery, loadFinance } from './loadFinance';
import { MetricRail } from './MetricRail';
import { MoneyHeading } from './MoneyHeading';
import { type FinanceTab, listOf, noTransactions } from './moneyList';
import { PayoutAccountCard } from './PayoutAccountCard';
import { getPayoutActionState } from './payoutAction';
import { PayoutHero } from './PayoutHero';
import { PayoutRequestModal } from './PayoutRequestModal';
import { SettlementRow } from './SettlementRow';
import { TransactionFilters } from './TransactionFilters';
import { TransactionRow } from './TransactionRow';

const tabs: { value: FinanceTab; label: string }[] = [
  { value: 'transactions', label: 'Transactions' },
  { value: 'settlements', label: 'Settlements' },
];

type AcademyFinanceProps = { header: ReactNode; academyId: string; accessToken: string };

export function AcademyFinance({ header, academyId, accessToken }: AcademyFinanceProps) {
  const router = useRouter();
  const { session } = useAuth();
  const alert = useTopAlert();
  const [tab, setTab] = useState<FinanceTab>('transactions');
  const [query, setQuery] = useState<FinanceQuery>({ date_from: '', date_to: '' });
  const [isRequesting, setIsRequesting] = useState(false);

  const { data, isLoading, error, reload, put } = useLoad(loadFinance, [academyId, accessToken, query], {
    failure: 'Unable to load payments and settlements.',
    when: useIsWanted(),
  });

  const cashSwitch = useAction(
    (cash_payments_enabled: boolean) =>
      academyApi.updatePaymentSettings(academyId, { cash_payments_enabled }, accessToken),
    {
      failure: 'Unable to update cash payment settings.',
      onFailure: alert.showError,
      onDone: (settings) => {
        put((finance) => finance && { ...finance, settings });
        // After a failed search, what is shown is not what could be changed there.
        if (error !== undefined) void reload();
        alert.show(
          settings.cash_payments_enabled
            ? 'Cash payments are now available to players.'
            : 'New cash payment requests are now disabled.',
        );
      },
    },
  );

  const openTab = (wanted: FinanceTab) => {
    if (wanted === tab) return;
    LayoutAnimation.easeInEaseOut();
    setTab(wanted);
  };
  const openPayoutAccount = () =>
    openRoute(router, { pathname: '/partner-payout-account', params: { from: '/partner-payments' } });

  // Who searches is far down the page, and would take the old payments for what was found.
  const failsToSearch = error !== undefined && tab === 'transactions' && data && !isSameQuery(data.query, query);
  const failsBelow = !data || failsToSearch;

  const summary = ({ report, account, settings, cashRequests }: Finance) => {
    const isActive = session?.academyOperationalStatus === 'active';
    const action = getPayoutActionState(report.totals, account, isActive);
    // Somebody was faster, or the answer to the request got lost: the review must not come back with the next balance.
    if (isRequesting && action.destination !== 'request') setIsRequesting(false);
    return (
      <>
        <PayoutHero
          available={report.totals.available_for_payout_minor}
          action={session?.staffRole === 'academy_owner' ? action : undefined}
          onPress={action.destination === 'account' ? openPayoutAccount : () => setIsRequesting(true)}
        />
        <PayoutAccountCard
          account={account}
          onManage={hasAcademyPermission(session, 'manage_payout_account') ? openPayoutAccount : undefined}
        />
        <CashPaymentSettingsCard
          isOn={settings.cash_payments_enabled}
          isChanging={cashSwitch.isRunning}
          onChange={cashSwitch.run}
        />
        <CashRequestsNavigationCard
          awaiting={cashRequests.pending_action_count || 0}
          total={cashRequests.total}
          onPress={() =>
            openRoute(router, { pathname: '/partner-cash-requests', params: { from: '/partner-payments' } })
          }
        />
        <MetricRail totals={report.totals} />
        <CommissionRuleCard rule={report.current_commission_rule} />
        <ChoiceRow role="tab" choices={tabs} chosen={tab} onChoose={openTab} />
        {tab === 'transactions' && <TransactionFilters query={query} onSearch={setQuery} />}
        <PayoutRequestModal
          visible={isRequesting}
          academyId={academyId}
          accessToken={accessToken}
          amount={report.totals.available_for_payout_minor}
          account={account}
          onClose={() => setIsRequesting(false)}
          onFailure={alert.showError}
          onEnd={async ({ message, isRequested }) => {
            if (isRequested) setTab('settlements');
            const isRefreshed = await loadFinance(academyId, accessToken, query).then(
              (newest) => {
                put(newest);
                return true;
              },
              () => {
                // It says by itself that what it shows is old.
                void reload();
                return false;
              },
            );
            if (isRequested) alert.show(message);
            else alert.showError(isRefreshed ? `${message} The latest payout details have been refreshed.` : message);
          }}
        />
      </>
    );
  };

  const list = data && listOf(data, tab);
  return (
    <>
      <ListScreen
        isDense
        load={{ isLoading, reload, error: failsBelow ? error : undefined }}
        sections={list ? [list] : []}
        renderHeading={() =>
          list && (
            <MoneyHeading title={list.title} count={list.count}>
              {list.data.length === 0 && <StateCard {...list.empty} />}
            </MoneyHeading>
          )
        }
        renderItem={(money, place) => (
          <CardLine {...place}>
            {'provider' in money ? <TransactionRow transaction={money} /> : <SettlementRow payout={money} />}
          </CardLine>
        )}
        loading={{
          icon: 'timer-sand',
          title: 'Loading payments',
          body: 'Preparing the latest academy finance summary.',
        }}
        failure={failure}
        empty={noTransactions}
      >
        {header}
        {!failsBelow && error !== undefined && <FailureCard {...failure} reason={error} onRetry={reload} />}
        {data && summary(data)}
      </ListScreen>
      {alert.element}
    </>
  );
}

const failure = { title: 'Could not load payments' };
