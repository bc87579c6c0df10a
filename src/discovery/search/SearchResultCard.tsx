import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { PressableCard } from '@/ui/card/PressableCard';
import { getAcademyBackgroundSource, getKevrandoImageSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type SearchResult } from './searchResults';

const pictures = { academy: getAcademyBackgroundSource, tournament: getKevrandoImageSource };

export const SearchResultCard = ({ result, onPress }: { result: SearchResult; onPress: () => void }) => (
  <PressableCard onPress={onPress} style={styles.card}>
    <View style={styles.frame}>
      <Picture source={pictures[result.type](result.imageUrl)} />
      <LinearGradient colors={['#03060426', '#030604B3']} style={StyleSheet.absoluteFill} />
      <LabelText style={styles.badge}>{result.type}</LabelText>
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} look="cardTitle">
        {result.title}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit={false} look="caption">
        {result.subtitle}
      </Text>
    </View>
    <Icon name="chevron-right" size={22} color={colors.muted} />
  </PressableCard>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.sm, borderRadius: radius.md },
  frame: { width: 104, height: 78, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft, overflow: 'hidden' },
  badge: { position: 'absolute', left: 6, bottom: 6 },
  texts: { flex: 1, gap: spacing.xs, minWidth: 0 },
});
