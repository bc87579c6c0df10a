import { StyleSheet, View } from 'react-native';

import { AppScreen } from '@/ui/AppScreen';
import { BodyText } from '@/ui/BodyText';
import { DisplayText } from '@/ui/DisplayText';
import { HeadingText } from '@/ui/HeadingText';
import { colors, spacing } from '@/ui/theme';
import { useTopAlert } from '@/ui/useTopAlert';

import { sections } from './sections';

const aSecond = () => new Promise((resolve) => setTimeout(resolve, 1000));

/** Every component of the kit in every state. */
export function GalleryScreen() {
  const alert = useTopAlert();
  return (
    <>
      <AppScreen onRefresh={aSecond}>
        <DisplayText>Screen kit</DisplayText>
        <BodyText>Pull the page down to see the refresh wheel.</BodyText>
        {Object.entries(sections).map(([name, Section]) => (
          <View key={name} style={styles.section}>
            <HeadingText>{name}</HeadingText>
            <Section alert={alert} />
          </View>
        ))}
      </AppScreen>
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: spacing.xl,
    paddingTop: spacing.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
