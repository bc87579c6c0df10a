import { StyleSheet } from 'react-native';

import { DisplayText } from '@/ui/text/DisplayText';
import { colors } from '@/ui/theme/theme';

export const HeroTitle = ({ lines }: { lines: string[] }) => (
  <DisplayText style={styles.title}>{lines.join('\n')}</DisplayText>
);

const styles = StyleSheet.create({
  title: { color: colors.lime, fontSize: 44, lineHeight: 48, letterSpacing: -0.6, textAlign: 'center' },
});
