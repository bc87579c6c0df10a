/*
 * Shows one player payment as a MoneyRow, with the gross amount as the main figure and a note
 * below on what the academy gets from it. Cash is set apart from other providers throughout, since
 * it is received offline and leads to no payout.
 */
import { type FinanceTransaction } from '@/core/api/records/finance';
import { Text } from '@/ui/text/Text';

import { formatAmount, formatMoment, getPaymentStatusPresentation, isCredited } from './financeTexts';
import { MoneyRow } from './MoneyRow';

export function TransactionRow({ transaction }: { transaction: FinanceTransaction }) {
  const { status, provider, source_type, source_label, player_name, captured_at, created_at } = transaction;
  const { currency_code, gross_amount_minor, academy_net_amount_minor } = transaction;
  const isCash = provider === 'cash';
  // True for captured and partly refunded payments; all others are drawn as void.
  const isReceived = isCredited(status);
  // The status is checked before the provider, so cash that is still pending reads "Not credited"
  // and not "Received offline".
  const net = () => {
    if (!isReceived) return 'Not credited';
    return isCash ? 'Received offline · no payout' : `Net ${formatAmount(academy_net_amount_minor, currency_code)}`;
  };
  return (
    <MoneyRow
      icon={isCash ? 'cash' : source_type === 'tournament' ? 'trophy-outline' : 'dumbbell'}
      title={player_name || 'Kevrando player'}
      lines={[source_label, `${isCash ? 'Cash · ' : ''}${formatMoment(captured_at ?? created_at)}`]}
      amount={formatAmount(gross_amount_minor, currency_code)}
      isVoid={!isReceived}
      note={
        <Text look="caption" color={isReceived && !isCash ? 'lime' : 'muted'} style={{ textAlign: 'right' }}>
          {net()}
        </Text>
      }
      status={getPaymentStatusPresentation(status)}
    />
  );
}
