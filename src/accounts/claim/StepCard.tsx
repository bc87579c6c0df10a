/*
 * Draws a card with a numbered badge, a heading, and a form around whatever the step puts inside.
 * A finished step swaps its number for a check on a badge of another colour. It holds no state:
 * whether the step is complete and what a submit does come from the props.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Form } from '@/ui/form/Form';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type StepCardProps = {
  number: number;
  title: string;
  /**
   * Leaving it out counts as not complete, and the number stays.
   */
  isComplete?: boolean;
  /**
   * Undefined while there is nothing to submit. ContactsStep passes it only for a complete code,
   * and EvidenceStep leaves it out.
   */
  onSubmit?: () => void;
  children: ReactNode;
};

/** One of the steps that a player takes, in their order. */
export const StepCard = ({ number, title, isComplete, onSubmit, children }: StepCardProps) => (
  <Card style={styles.card}>
    <View style={styles.heading}>
      <View style={[styles.badge, isComplete && styles.complete]}>
        {isComplete ? (
          <Icon name="check" size={18} color={colors.black} />
        ) : (
          <Text look="cardTitle" color="lime">
            {number}
          </Text>
        )}
      </View>
      <HeadingText look="sectionTitle" style={styles.title}>
        {title}
      </HeadingText>
    </View>
    <Form onSubmit={onSubmit}>{children}</Form>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: colors.limeMuted,
  },
  complete: { backgroundColor: colors.lime },
  title: { flex: 1 },
});
