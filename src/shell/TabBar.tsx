import { BottomTabBarHeightCallbackContext, type BottomTabBarProps } from 'expo-router/js-tabs';
import { use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useAuth } from '@/core/session/AuthProvider';
import { emitScrollToTop } from '@/ui/screen/scrollToTop';
import { useIsKeyboardOpen } from '@/ui/screen/useIsKeyboardOpen';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts } from '@/ui/theme/theme';

import { type Tab, tabTable, type TabVariant } from './tabTables';

type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'> & { variant: TabVariant };

/** Floats over the screens, which keep their last content clear of it. Above a keyboard it would hide half of them. */
export function TabBar({ state, navigation, insets, variant }: TabBarProps) {
  const { session, isLoading } = useAuth();
  const isTyping = useIsKeyboardOpen();
  const bottomRoom = Math.max(insets.bottom, 8);
  const shown = state.routes[state.index]?.name;
  const look = looks[variant];
  const tellHeight = use(BottomTabBarHeightCallbackContext);

  const press = ({ route }: Tab) => {
    const params = state.routes.find(({ name }) => name === route)?.params;
    // The tab of the shown screen takes it back to its top.
    if (route === shown) emitScrollToTop(route);
    // One that was opened for a single batch shows all of them again.
    if (params && 'batchId' in params) navigation.navigate(route);
    // Without its parameters, another tab would forget what it was opened for.
    else if (route !== shown) navigation.navigate(route, params);
  };

  if (isTyping || (variant === 'coach' && (isLoading || !session))) return null;
  return (
    <View
      role="tablist"
      onLayout={({ nativeEvent }) => tellHeight?.(nativeEvent.layout.height)}
      style={[styles.bar, { height: 80 + bottomRoom, paddingBottom: bottomRoom }]}
    >
      {tabTable(variant, session).tabs.map((tab) => {
        const { route, label, icon } = tab;
        const isShown = route === shown;
        const color = isShown ? colors.black : colors.textSoft;
        return (
          <Pressable key={route} role="tab" aria-selected={isShown} onPress={() => press(tab)} style={styles.tab}>
            <View style={[styles.face, look.face, isShown && look.shownFace]}>
              <Icon name={icon} size={isShown ? look.shownIcon : look.icon} color={color} />
              <Text
                numberOfLines={1}
                minimumFontScale={look.shrink}
                adjustsFontSizeToFit
                style={[look.label, { color }]}
              >
                {label}
              </Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const label = { maxWidth: '100%', fontFamily: fonts.body, textAlign: 'center' } as const;

const looks = {
  player: {
    face: { width: 64, height: 64, gap: 7 },
    shownFace: { width: 68, borderRadius: 15, backgroundColor: colors.lime },
    icon: 27,
    shownIcon: 25,
    label: { ...label, width: 68, fontSize: 13, lineHeight: 17 },
    shrink: 0.76,
  },
  coach: {
    face: { width: 60, height: 60, gap: 5 },
    shownFace: { width: 70, borderRadius: 8, backgroundColor: colors.lime },
    icon: 24,
    shownIcon: 23,
    label: { ...label, width: 70, fontSize: 10, lineHeight: 13 },
    shrink: 0.58,
  },
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 8,
    right: 8,
    bottom: 0,
    flexDirection: 'row',
    paddingTop: 4,
    paddingHorizontal: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 15,
    backgroundColor: colors.backgroundRaised,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // On a narrow phone no wider than its part of the bar.
  face: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
});
