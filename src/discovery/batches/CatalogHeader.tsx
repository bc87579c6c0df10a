import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { academyPictureUrl } from '@/core/domain/academyViews';
import { Picture } from '@/ui/picture/Picture';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

export const CatalogHeader = ({ academy }: { academy: Academy }) => (
  <View style={styles.header}>
    <Picture source={academyPictureUrl(academy)} />
    <LinearGradient colors={['#03060440', '#030604E6']} style={StyleSheet.absoluteFill} />
    <LabelText>AVAILABLE AT</LabelText>
    <HeadingText numberOfLines={3}>{academy.name}</HeadingText>
    <Text look="cardText">Compare schedules before choosing a plan.</Text>
  </View>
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
});
