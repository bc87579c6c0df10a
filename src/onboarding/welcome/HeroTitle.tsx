import { StyleSheet } from 'react-native';

import { DisplayText } from '@/ui/text/DisplayText';

export const HeroTitle = ({ lines }: { lines: string[] }) => (
  <DisplayText look="hero" style={styles.title}>
    {lines.join('\n')}
  </DisplayText>
);

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
