import { LinearGradient } from 'expo-linear-gradient';
import { ImageBackground, StyleSheet } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { academyPictureUrl } from '@/core/domain/academyViews';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { LabelText } from '@/ui/text/LabelText';
import { colors, radius, spacing } from '@/ui/theme/theme';

export const CatalogHeader = ({ academy }: { academy: Academy }) => (
  <ImageBackground source={{ uri: academyPictureUrl(academy) }} style={styles.header} imageStyle={styles.picture}>
    <LinearGradient colors={['#03060440', '#030604E6']} style={StyleSheet.absoluteFill} />
    <LabelText>AVAILABLE AT</LabelText>
    <DisplayText style={styles.name}>{academy.name}</DisplayText>
    <BodyText style={styles.text}>Compare schedules before choosing a plan.</BodyText>
  </ImageBackground>
);

const styles = StyleSheet.create({
  header: {
    justifyContent: 'flex-end',
    gap: spacing.xs,
    minHeight: 170,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.card,
    overflow: 'hidden',
  },
  picture: { width: 'auto', height: 'auto' },
  name: { fontSize: 24, lineHeight: 29 },
  text: { fontSize: 13, lineHeight: 18 },
});
