import { StyleSheet, View } from 'react-native';

import { AppScreen } from '@/ui/AppScreen';
import { HeadingText } from '@/ui/HeadingText';
import { spacing } from '@/ui/theme';

import { sections } from './sections';

/** Every component of the kit in every state. */
export function GalleryScreen() {
  return (
    <AppScreen>
      {Object.entries(sections).map(([name, Section]) => (
        <View key={name} style={styles.section}>
          <HeadingText>{name}</HeadingText>
          <Section />
        </View>
      ))}
    </AppScreen>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.lg } });
