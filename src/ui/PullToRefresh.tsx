import { type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AndroidRefreshIndicator } from './AndroidRefreshIndicator';
import { type RefreshHandler } from './pullRefresh';
import { RefreshControl } from './RefreshControl';
import { useKevrandoPullRefresh } from './useKevrandoPullRefresh';

type PullToRefreshProps = PropsWithChildren<{
  /** Without it, pulling does nothing. */
  onRefresh?: RefreshHandler;
  /** The screen's own loading flag. */
  refreshing?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * Pull-to-refresh of a list, which adds the style and itself as the child:
 *
 *     <FlatList refreshControl={<PullToRefresh onRefresh={players.reload} refreshing={players.isLoading} />} ... />
 */
export function PullToRefresh({ onRefresh, refreshing = false, style, children }: PullToRefreshProps) {
  const { isRefreshing, handleRefresh } = useKevrandoPullRefresh(onRefresh, refreshing);
  return (
    <View style={[style, styles.frame]}>
      <RefreshControl
        enabled={Boolean(onRefresh)}
        refreshing={isRefreshing}
        onRefresh={handleRefresh}
        style={styles.control}
      >
        {children}
      </RefreshControl>
      {isRefreshing && <AndroidRefreshIndicator />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  control: { flexGrow: 1, flexShrink: 1 },
});
