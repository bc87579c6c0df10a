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
  /** The wheel shows for every load, not only for one that a pull has begun. */
  showsEveryLoad?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** For the `refreshControl` of a scroll view, which adds the style and itself as the child. */
export function PullToRefresh({ onRefresh, refreshing = false, showsEveryLoad, style, children }: PullToRefreshProps) {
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
      {(showsEveryLoad ? refreshing : isRefreshing) && <AndroidRefreshIndicator />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  control: { flexGrow: 1, flexShrink: 1 },
});
