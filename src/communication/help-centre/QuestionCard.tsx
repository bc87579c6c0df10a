import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type QuestionCardProps = { icon: IconName; title: string; body: string; isOpen: boolean; onPress: () => void };

/** Tells the answer while it is open. */
export const QuestionCard = ({ icon, title, body, isOpen, onPress }: QuestionCardProps) => (
  <DimmingPressable aria-expanded={isOpen} onPress={onPress}>
    <Card style={styles.card}>
      <View style={styles.question}>
        <Icon name={icon} size={22} color={colors.lime} />
        <Text look="cardTitle" style={styles.title}>
          {title}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
      </View>
      {isOpen && <Text look="cardText">{body}</Text>}
    </Card>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  question: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
