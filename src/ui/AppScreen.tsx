import { useRoute } from 'expo-router/react-navigation';
import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KevrandoScrollView } from './KevrandoScrollView';
import { type RefreshHandler } from './pullRefresh';
import { colors, screen, spacing } from './theme';

type AppScreenProps = {
  children: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** Stays in the lower right corner, over the content. */
  floatingAction?: ReactNode;
  /** With it, the screen can be pulled to refresh. */
  onRefresh?: RefreshHandler;
  /** The screen's own loading flag. */
  refreshing?: boolean;
  scrollViewRef?: RefObject<ScrollView | null>;
};

/** The frame of most screens: one scrolling column, which its tab takes back to the top. */
export function AppScreen({
  children,
  contentStyle,
  floatingAction,
  onRefresh,
  refreshing,
  scrollViewRef,
}: AppScreenProps) {
  return (
    <SafeAreaView style={styles.screen}>
      <KevrandoScrollView
        contentContainerStyle={[styles.column, contentStyle]}
        externalScrollRef={scrollViewRef}
        onRefresh={onRefresh}
        refreshing={refreshing}
        scrollToTopKey={useCurrentTabScrollKey()}
      >
        {children}
      </KevrandoScrollView>
      {floatingAction && <View style={styles.floating}>{floatingAction}</View>}
    </SafeAreaView>
  );
}

/** The screen's own name, not the address shown: hidden tabs see that too, and would all scroll. */
const useCurrentTabScrollKey = () => useRoute().name.split('/').at(-1);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    // Keeps the end of the content clear of the floating tab bar.
    paddingBottom: 152,
  },
  floating: { position: 'absolute', right: spacing.lg, bottom: spacing.lg },
});
