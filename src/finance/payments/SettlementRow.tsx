import { type Payout } from '@/core/api/records/finance';
import { joinTexts } from '@/core/format';

import { formatAmount, formatDay, getPayoutStatusPresentation, payoutMoment } from './financeTexts';
import { MoneyRow } from './MoneyRow';

/** What has gone to the academy's bank, or is on its way. */
export const SettlementRow = ({ payout }: { payout: Payout }) => (
  <MoneyRow
    icon="bank-transfer-out"
    title="Kevrando settlement"
    lines={[
      joinTexts(
        [payout.period_start && formatDay(payout.period_start), payout.period_end && formatDay(payout.period_end)],
        ' - ',
      ),
      payoutMoment(payout),
      payout.utr && `UTR ${payout.utr}`,
      payout.failure_reason,
    ]}
    amount={formatAmount(payout.amount_minor, payout.currency_code)}
    status={getPayoutStatusPresentation(payout.status, payout.initiation_source)}
  />
);
