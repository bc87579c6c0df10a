import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

export const Stars = ({ rating, size = 15 }: { rating: number; size?: number }) => (
  <View style={styles.stars} accessible role="img" aria-label={`Rated ${rating} out of 5`}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Icon
        key={star}
        name={star - 1 < rating ? 'star' : 'star-outline'}
        size={size}
        color={star - 1 < rating ? colors.lime : colors.mutedDark}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ stars: { flexDirection: 'row', gap: 2 } });
