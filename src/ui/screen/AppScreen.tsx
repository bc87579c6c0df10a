import { useRoutePath } from 'expo-router';
import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors, screen, spacing } from '@/ui/theme/theme';

import { KevrandoScrollView } from './KevrandoScrollView';
import { type RefreshHandler } from './pullRefresh';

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

/** Below the content, which ends clear of the floating tab bar. */
export const FOOT_ROOM = 152;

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
      <View style={styles.safeArea}>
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
      </View>
    </SafeAreaView>
  );
}

/** The end of the screen's own path, not of the address shown: hidden tabs see that too, and would all scroll. */
const useCurrentTabScrollKey = () => useRoutePath()?.split('?')[0]?.split('/').at(-1);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  safeArea: { flex: 1 },
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    paddingBottom: FOOT_ROOM,
  },
  floating: { position: 'absolute', right: spacing.lg, bottom: spacing.lg },
});
