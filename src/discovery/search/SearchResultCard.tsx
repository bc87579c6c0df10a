import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { PressableCard } from '@/ui/card/PressableCard';
import { getAcademyBackgroundSource, getKevrandoImageSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { type SearchResult } from './searchResults';

const pictures = { academy: getAcademyBackgroundSource, tournament: getKevrandoImageSource };

export const SearchResultCard = ({ result, onPress }: { result: SearchResult; onPress: () => void }) => (
  <PressableCard onPress={onPress} style={styles.card}>
    <View style={styles.frame}>
      <Picture source={pictures[result.type](result.imageUrl)} />
      <LinearGradient colors={['#03060426', '#030604B3']} style={StyleSheet.absoluteFill} />
      <Text style={styles.badge}>{result.type}</Text>
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {result.title}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.subtitle}>
        {result.subtitle}
      </Text>
    </View>
    <Icon name="chevron-right" size={22} color={colors.muted} />
  </PressableCard>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.sm, borderRadius: radius.md },
  frame: { width: 104, height: 78, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    left: 6,
    bottom: 6,
    color: colors.lime,
    fontFamily: fonts.heading,
    fontSize: 9,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
  },
  texts: { flex: 1, gap: spacing.xs, minWidth: 0 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 15, lineHeight: 20 },
  subtitle: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
});
