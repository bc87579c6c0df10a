import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { getAcademyBackgroundSource, getKevrandoImageSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type SearchResult } from './searchResults';

const pictures = { academy: getAcademyBackgroundSource, tournament: getKevrandoImageSource };

export const SearchResultCard = ({ result, onPress }: { result: SearchResult; onPress: () => void }) => (
  <PressableCard onPress={onPress} style={styles.card}>
    <ItemRow
      lead={
        <View style={styles.frame}>
          <Picture source={pictures[result.type](result.imageUrl)} />
          <LinearGradient colors={['#03060426', '#030604B3']} style={StyleSheet.absoluteFill} />
          <LabelText style={styles.badge}>{result.type}</LabelText>
        </View>
      }
      title={result.title}
      subtitle={result.subtitle}
    >
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </ItemRow>
  </PressableCard>
);

const styles = StyleSheet.create({
  card: { padding: spacing.sm, borderRadius: radius.md },
  frame: { width: 104, height: 78, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft, overflow: 'hidden' },
  badge: { position: 'absolute', left: 6, bottom: 6 },
});
