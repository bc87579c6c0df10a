/*
 * Shows either one section of the gallery or a linked list of their names followed by all of them,
 * depending on the `section` parameter of the route. A press on a name opens the same route with
 * that parameter, so the choice lives in the address and not in state. Both views hand their
 * sections the one `alert` made here, whose element is drawn after the screen and outside it, so
 * it isn't part of the scrolled content.
 */
import { useRouter } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';
import { Pressable, StyleSheet, View } from 'react-native';

import { type Address } from '@/core/navigation/parameterKinds';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { Pill } from '@/ui/card/Pill';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LogoMark } from '@/ui/text/LogoMark';
import { colors, spacing } from '@/ui/theme/theme';

import { sections } from './sections';

/**
 * Resolves after 1,000 ms and loads nothing, so that a refresh has something to wait for.
 */
const aSecond = () => new Promise((resolve) => setTimeout(resolve, 1000));

/** Every component of the kit in every state on one page, or one section alone: "/?section=Cards". */
export function GalleryScreen() {
  const router = useRouter();
  const alert = useTopAlert();
  // A route without parameters has no `params` at all, hence the empty object; `section` is then
  // an empty string.
  const { section = '' } = (useRoute().params ?? {}) as { section?: string };
  // For "/?section=Cards" this is the component under the key "Cards". A name that `sections`
  // lacks gives undefined, and the page falls back to the full list. The capital letter matters:
  // JSX would take a lower-case name for a built-in element.
  const Chosen = sections[section];

  return (
    <>
      <AppScreen onRefresh={aSecond} contentStyle={styles.page}>
        {Chosen ? (
          <>
            <ScreenHeader
              embedded
              title={section.toUpperCase()}
              onBack={() => navigateBack(router, undefined, '/')}
              backLabel="All sections"
            />
            <Chosen alert={alert} />
          </>
        ) : (
          <>
            <View style={styles.title}>
              <LogoMark size={52} />
              <DisplayText>Screen kit</DisplayText>
            </View>
            <BodyText>Every component in every state. Choose one to see it alone, or go through them all.</BodyText>
            <View role="navigation" style={styles.contents}>
              {Object.keys(sections).map((name) => (
                <Pressable key={name} role="link" onPress={() => openRoute(router, `/?section=${name}` as Address)}>
                  <Pill>{name}</Pill>
                </Pressable>
              ))}
            </View>
            {Object.entries(sections).map(([name, Section]) => (
              <View key={name} style={styles.section}>
                <HeadingText>{name}</HeadingText>
                <Section alert={alert} />
              </View>
            ))}
          </>
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingBottom: spacing.huge },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  contents: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  section: {
    gap: spacing.xl,
    paddingTop: spacing.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
