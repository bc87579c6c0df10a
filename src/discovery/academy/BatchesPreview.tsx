/*
 * Shows an academy's first batches in a card that folds open and shut. The parent loads the
 * batches and hands in their state; this component keeps just whether it is open. One message
 * stands for loading, failure or an empty list, and the rows appear when there is none. Presses on
 * a row or on the link go back to the parent, which does the navigation.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { type PublicBatch } from '@/core/api/records/batch';
import { formatBatchTime } from '@/core/domain/batchTexts';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { CardLink } from '@/ui/card/CardLink';
import { ItemRow } from '@/ui/card/ItemRow';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { animateLayout } from '@/ui/theme/animateLayout';
import { colors, spacing } from '@/ui/theme/theme';

type BatchesPreviewProps = {
  sport?: string;
  items: PublicBatch[];
  /**
   * The count of all batches, which can be higher than the number of items handed in.
   */
  total: number;
  isLoading: boolean;
  error?: string;
  onOpen: (batch: PublicBatch) => void;
  onViewAll: () => void;
};

/** Collapsed until the user wants to see the batches. */
export function BatchesPreview({ sport = '', items, total, isLoading, error, onOpen, onViewAll }: BatchesPreviewProps) {
  // Local state, so a new key from the parent closes the card; the academy page does this on each
  // reload.
  const [isExpanded, setIsExpanded] = useState(false);
  const toggle = () => {
    // Asked for before the state change, as it is that change which alters the layout.
    animateLayout(220);
    setIsExpanded(!isExpanded);
  };
  // Loading comes before an error, and an error before the empty text. While a retry runs, the
  // user thus reads that batches are loading and not the last failure.
  const message = isLoading
    ? 'Loading batches…'
    : (error ?? (items.length === 0 ? `No ${sport} batches available yet.` : undefined));

  // At most three rows are drawn, whatever the parent hands in. The link depends on total and not
  // on the rows: 3 items of 8 show three rows and the link. It is held back during loading and
  // after a failure, when the total says nothing reliable.
  return (
    <Card style={styles.card}>
      <Pressable
        role="button"
        aria-label={`${isExpanded ? 'Collapse' : 'Expand'} available batches`}
        aria-expanded={isExpanded}
        onPress={toggle}
        style={styles.header}
      >
        <Icon name="calendar-clock-outline" size={20} color={colors.lime} />
        <HeadingText look="sectionTitle" style={styles.title}>
          Available Batches
        </HeadingText>
        <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
      </Pressable>
      {isExpanded && message && (
        <Text look="cardText" color={isLoading || error === undefined ? 'muted' : 'warning'} style={styles.message}>
          {message}
        </Text>
      )}
      {isExpanded &&
        !message &&
        items.slice(0, 3).map((batch) => (
          <DimmingPressable
            key={batch.id}
            aria-label={`View ${batch.name} batch details`}
            onPress={() => onOpen(batch)}
            style={styles.row}
          >
            <ItemRow title={batch.name} subtitle={formatBatchTime(batch)}>
              <Icon name="chevron-right" size={22} color={colors.muted} />
            </ItemRow>
          </DimmingPressable>
        ))}
      {isExpanded && !isLoading && error === undefined && total > 0 && (
        <CardLink onPress={onViewAll}>VIEW ALL BATCHES</CardLink>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  title: { flex: 1 },
  message: { paddingVertical: spacing.md },
  row: {
    justifyContent: 'center',
    minHeight: 56,
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
