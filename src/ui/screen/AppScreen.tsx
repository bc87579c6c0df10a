import { useRoute } from 'expo-router/react-navigation';
import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { screen, spacing } from '@/ui/theme/theme';

import { KevrandoScrollView } from './KevrandoScrollView';
import { type RefreshHandler } from './pullRefresh';
import { ScreenFrame, type ScreenFrameProps } from './ScreenFrame';

type AppScreenProps = ScreenFrameProps & {
  children: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** With it, the screen can be pulled to refresh. */
  onRefresh?: RefreshHandler;
  /** The screen's own loading flag. */
  refreshing?: boolean;
  scrollViewRef?: RefObject<ScrollView | null>;
};

/** Below the content, which ends clear of the floating tab bar. */
export const FOOT_ROOM = 152;

/** The frame of most screens: one scrolling column, which its tab takes back to the top. Long lists use `ListScreen`. */
export const AppScreen = ({
  children,
  contentStyle,
  onRefresh,
  refreshing,
  scrollViewRef,
  ...frame
}: AppScreenProps) => (
  <ScreenFrame {...frame}>
    <KevrandoScrollView
      contentContainerStyle={[column, contentStyle]}
      externalScrollRef={scrollViewRef}
      onRefresh={onRefresh}
      refreshing={refreshing}
      scrollToTopKey={useCurrentTabScrollKey()}
    >
      {children}
    </KevrandoScrollView>
  </ScreenFrame>
);

/** The screen's own route, not the address shown: hidden tabs see that too, and would all scroll. */
export const useCurrentTabScrollKey = () => useRoute().name;

// Not a plain object: in a browser its `padding` would win over the foot room that a screen gives.
export const { column } = StyleSheet.create<{ column: ViewStyle }>({
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    paddingBottom: FOOT_ROOM,
  },
});
