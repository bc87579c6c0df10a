import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { FailureCard } from '@/ui/loading/FailureCard';
import { LoadMoreButton } from '@/ui/loading/LoadMoreButton';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** A list that comes at once has the first three alone. */
export type ListLoad = {
  isLoading: boolean;
  error?: string;
  reload: () => Promise<unknown>;
  hasMore?: boolean;
  isLoadingMore?: boolean;
  moreError?: string;
  loadMore?: () => Promise<unknown>;
};

/** The label of the button that brings the next page; or what is said at the end of a list that goes on by itself. */
export type More = string | { loading: string; failure: string; end?: string };

type ListEndProps = {
  load: ListLoad;
  more: More;
  /** The title of a failure above the button, where it was pressed. */
  failure: string;
  isEmpty: boolean;
};

/** What follows the last row. */
export function ListEnd({ load, more, failure, isEmpty }: ListEndProps) {
  const { isLoading, hasMore, isLoadingMore, moreError, loadMore } = load;

  const end = () => {
    if (isLoading) return null;
    if (typeof more === 'string') {
      return (
        <>
          {moreError !== undefined && <FailureCard title={failure} reason={moreError} />}
          {hasMore && <LoadMoreButton list={load}>{more}</LoadMoreButton>}
        </>
      );
    }
    if (isLoadingMore) {
      return (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={colors.lime} />
          <Text look="caption">{more.loading}</Text>
        </View>
      );
    }
    if (moreError !== undefined) return <FailureCard title={more.failure} reason={moreError} onRetry={loadMore} />;
    if (hasMore || isEmpty || more.end === undefined) return null;
    return (
      <Text look="label" color="muted" style={styles.end}>
        {more.end}
      </Text>
    );
  };

  return <View style={[styles.foot, isLoading && styles.whileLoading]}>{end()}</View>;
}

const styles = StyleSheet.create({
  foot: { gap: spacing.lg, paddingTop: spacing.lg },
  // A list tells once for each of its heights that its end is near. A load must not use that up.
  whileLoading: { paddingBottom: 1 },
  loading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  end: { textAlign: 'center' },
});
