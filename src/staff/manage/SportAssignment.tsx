import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type SportId } from '@/core/api/records/academy';
import { type Field, useField } from '@/core/data/useFields';
import { sports as catalogue } from '@/core/domain/sports';
import { sportChoices } from '@/staff/shared/academySports';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { AssignmentPickerModal } from './AssignmentPickerModal';

type SportAssignmentProps = { field: Field<SportId[]>; academySports: SportId[] };

export function SportAssignment({ field, academySports }: SportAssignmentProps) {
  const [chosen, setChosen] = useField(field);
  const [isOpen, setIsOpen] = useState(false);
  const offered = academySports.length > 0 ? academySports : chosen;
  const choices = catalogue
    .filter(({ id }) => offered.includes(id))
    .map(({ id, name, icon }) => ({ value: id, label: name, icon }));

  return (
    <SectionCard icon="run-fast" title="Assigned sports">
      <View style={styles.tags}>
        {sportChoices(chosen).map(({ value, label }) => (
          <Tag key={value} tone="accent">
            {label}
          </Tag>
        ))}
        {chosen.length === 0 && <Text look="cardText">No sports assigned yet</Text>}
      </View>
      <Button small tone="ghost" icon="pencil-outline" onPress={() => setIsOpen(true)}>
        Assign sports
      </Button>
      <AssignmentPickerModal
        visible={isOpen}
        title="Assign sports"
        subtitle="Choose the sports this staff member can operate."
        none="No academy sports available for assignment."
        onClose={() => setIsOpen(false)}
      >
        {choices.length > 0
          ? [<ChoiceGrid<SportId> key="sports" choices={choices} chosen={chosen} onChange={setChosen} />]
          : []}
      </AssignmentPickerModal>
    </SectionCard>
  );
}

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
