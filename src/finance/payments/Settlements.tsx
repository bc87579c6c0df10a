import { type Payout } from '@/core/api/records/finance';
import { joinTexts } from '@/core/format';
import { StateCard } from '@/ui/loading/StateCard';

import { FinancePanel } from './FinancePanel';
import { formatAmount, formatDay, getPayoutStatusPresentation, payoutMoment } from './financeTexts';
import { MoneyRow } from './MoneyRow';

/** What has gone to the academy's bank, or is on its way. */
export const Settlements = ({ payouts }: { payouts: Payout[] }) => (
  <>
    <FinancePanel title="Settlement history" count={`${payouts.length} settlements`}>
      {payouts.map((payout) => (
        <MoneyRow
          key={payout.id}
          icon="bank-transfer-out"
          title="Kevrando settlement"
          lines={[
            joinTexts(
              [
                payout.period_start && formatDay(payout.period_start),
                payout.period_end && formatDay(payout.period_end),
              ],
              ' - ',
            ),
            payoutMoment(payout),
            payout.utr && `UTR ${payout.utr}`,
            payout.failure_reason,
          ]}
          amount={formatAmount(payout.amount_minor, payout.currency_code)}
          status={getPayoutStatusPresentation(payout.status, payout.initiation_source)}
        />
      ))}
    </FinancePanel>
    {payouts.length === 0 && (
      <StateCard
        icon="bank-transfer-out"
        title="No settlements yet"
        body="Scheduled and processed payouts will appear here when Kevrando releases academy funds."
      />
    )}
  </>
);
