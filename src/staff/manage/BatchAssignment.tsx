import { useState } from 'react';
import { View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { type Field, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Text } from '@/ui/text/Text';

import { formatBatchAssignmentMeta } from './assignment';
import { AssignmentPickerModal } from './AssignmentPickerModal';

const SHOWN = 3;

type BatchAssignmentProps = {
  field: Field<string[]>;
  title: string;
  /** The academy's active ones. */
  batches: Batch[];
  /** The member's login. */
  userId: string | null;
};

export function BatchAssignment({ field, title, batches, userId }: BatchAssignmentProps) {
  const [chosen, setChosen] = useField(field);
  const [isOpen, setIsOpen] = useState(false);
  const coached = batches.filter(({ id }) => chosen.includes(id));
  const others = coached.length - SHOWN;

  return (
    <>
      <FieldLabel>{`${title} (${coached.length})`}</FieldLabel>
      {coached.slice(0, SHOWN).map((batch) => (
        <View key={batch.id}>
          <Text look="value">{batch.name}</Text>
          <Text look="caption">{formatBatchAssignmentMeta(batch)}</Text>
        </View>
      ))}
      {others > 0 && <Text look="cardText">{`${others} more ${others === 1 ? 'batch' : 'batches'}`}</Text>}
      {coached.length === 0 && <Text look="cardText">No coaching batches assigned</Text>}
      <Button small tone="ghost" icon="pencil-outline" onPress={() => setIsOpen(true)}>
        Assign batches
      </Button>
      <AssignmentPickerModal
        visible={isOpen}
        title="Assign batches"
        subtitle="Choose active batches this coach is responsible for."
        none="No active batches available."
        onClose={() => setIsOpen(false)}
      >
        {batches.map((batch) => {
          const { id, name, coach_user_id } = batch;
          const isChosen = chosen.includes(id);
          const isElsewhere = !isChosen && coach_user_id && coach_user_id !== userId;
          const about = formatBatchAssignmentMeta(batch);
          return (
            <CheckRow
              key={id}
              title={name}
              checked={isChosen}
              onChange={() => setChosen(isChosen ? chosen.filter((other) => other !== id) : [...chosen, id])}
            >
              {isElsewhere ? `${about}\nAssigned to another coach` : about}
            </CheckRow>
          );
        })}
      </AssignmentPickerModal>
    </>
  );
}
