/*
 * Maps the chosen finance tab to what a list needs: heading, count text, rows and the card for an
 * empty list. Both tabs read from the same loaded report, so switching between them needs no
 * further loading.
 */
import { type ComponentProps } from 'react';

import { type FinanceTransaction, type Payout } from '@/core/api/records/finance';
import { type StateCard } from '@/ui/loading/StateCard';

import { type Finance } from './loadFinance';

export type FinanceTab = 'transactions' | 'settlements';

/**
 * Kept "as const" so that the icon stays a literal type that fits StateCard's props.
 */
export const noTransactions = {
  icon: 'receipt-text-outline',
  title: 'No transactions found',
  body: 'Try changing the filters or check again after a player completes a payment.',
} as const;
const noSettlements = {
  icon: 'bank-transfer-out',
  title: 'No settlements yet',
  body: 'Scheduled and processed payouts will appear here when Kevrando releases academy funds.',
} as const;

/**
 * One shape for both tabs, so that the list showing it need not know which is open, except when
 * drawing a row.
 */
type MoneyList = {
  title: string;
  count: string;
  /**
   * The type does not tell which kind of record is inside; that follows from the tab passed to
   * listOf.
   */
  data: (FinanceTransaction | Payout)[];
  empty: ComponentProps<typeof StateCard>;
};

/** What a tab lists. */
export const listOf = ({ report: { transactions, payouts } }: Finance, tab: FinanceTab): MoneyList =>
  tab === 'transactions'
    ? {
        title: 'Recent activity',
        count: `${transactions.length} transactions`,
        data: transactions,
        empty: noTransactions,
      }
    : {
        title: 'Settlement history',
        count: `${payouts.length} settlements`,
        data: payouts,
        empty: noSettlements,
      };
