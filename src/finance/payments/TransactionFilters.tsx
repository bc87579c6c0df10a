/*
 * Lets the user narrow the listed payments by date range, status and source. Three chips show the
 * current query and each opens its own menu or dialog. A choice there is merged into the query and
 * handed to onSearch at once. The query itself belongs to the caller; only the question of which
 * overlay is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Rail } from '@/ui/card/Rail';
import { ChoiceChip } from '@/ui/form/ChoiceChip';
import { spacing } from '@/ui/theme/theme';

import { DateRangeModal } from './DateRangeModal';
import { FilterMenu } from './FilterMenu';
import {
  formatDateRangeLabel,
  getFilterLabel,
  paymentSourceFilterOptions,
  paymentStatusFilterOptions,
} from './financeTexts';
import { type FinanceQuery } from './loadFinance';

/**
 * onSearch receives a complete query, not just the part that changed, so the caller can use it as
 * it is.
 */
type TransactionFiltersProps = { query: FinanceQuery; onSearch: (query: FinanceQuery) => void };

/** What the backend is asked for of all that players have paid. */
export function TransactionFilters({ query, onSearch }: TransactionFiltersProps) {
  // One value for all three overlays, so opening one closes another. Undefined means that none is
  // open.
  const [open, setOpen] = useState<'dates' | 'status' | 'source'>();
  // The two kinds of filter mark "no filter" differently: status and source are undefined, while
  // dates are empty strings. The chips' isChosen tests follow that.
  const { status, source_type, date_from, date_to } = query;
  // Merges over the current query, so choosing a status keeps the source and dates. Choosing "All"
  // passes { status: undefined }, and because the key is present, the spread overwrites the former
  // status instead of keeping it. Both dates are passed together, so a range is replaced as a
  // whole.
  const search = (changes: Partial<FinanceQuery>) => {
    onSearch({ ...query, ...changes });
    setOpen(undefined);
  };
  // Dismissing an overlay leaves the query alone and starts no search.
  const close = () => setOpen(undefined);
  return (
    <>
      <Rail contentContainerStyle={styles.chips}>
        <ChoiceChip icon="calendar-range" isChosen={date_from !== ''} onPress={() => setOpen('dates')}>
          {formatDateRangeLabel(date_from, date_to)}
        </ChoiceChip>
        <ChoiceChip isOpen={open === 'status'} isChosen={status !== undefined} onPress={() => setOpen('status')}>
          {`Status: ${getFilterLabel(paymentStatusFilterOptions, status)}`}
        </ChoiceChip>
        <ChoiceChip isOpen={open === 'source'} isChosen={source_type !== undefined} onPress={() => setOpen('source')}>
          {`Source: ${getFilterLabel(paymentSourceFilterOptions, source_type)}`}
        </ChoiceChip>
      </Rail>
      <View>
        <FilterMenu
          title="Payment status"
          visible={open === 'status'}
          options={paymentStatusFilterOptions}
          selected={status}
          onSelect={(value) => search({ status: value })}
          onClose={close}
        />
        <FilterMenu
          title="Payment source"
          visible={open === 'source'}
          options={paymentSourceFilterOptions}
          selected={source_type}
          onSelect={(value) => search({ source_type: value })}
          onClose={close}
        />
        <DateRangeModal
          visible={open === 'dates'}
          start={date_from}
          end={date_to}
          onApply={(start, end) => search({ date_from: start, date_to: end })}
          onClose={close}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ chips: { gap: spacing.sm } });
