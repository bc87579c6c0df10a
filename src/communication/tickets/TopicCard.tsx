import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type SupportCategory } from '@/core/domain/supportTopics';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { CategoryPicker } from './CategoryPicker';

type TopicCardProps = {
  topics: readonly SupportCategory[];
  topic?: SupportCategory;
  onChange: (topic: SupportCategory) => void;
};

/** Shows the topic of a ticket, and opens the list of all. */
export function TopicCard({ topics, topic, onChange }: TopicCardProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <PressableCard
        aria-label={topic ? `Topic: ${topic.label}. Tap to change.` : 'Choose a support topic'}
        onPress={() => setIsOpen(true)}
        style={topic && styles.chosen}
      >
        <ItemRow
          lead={<IconTile icon={topic?.icon ?? 'help-circle-outline'} />}
          title={topic?.label ?? 'Choose a topic'}
          subtitle={topic ? 'Tap to change the support topic' : 'Required · Select the area you need help with'}
        >
          <Icon name="chevron-down" size={22} color={colors.muted} />
        </ItemRow>
      </PressableCard>
      <CategoryPicker
        categories={topics}
        selectedCategory={topic}
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onSelect={onChange}
      />
    </>
  );
}

const styles = StyleSheet.create({ chosen: { borderColor: colors.lime } });
