import { useState } from 'react';

import { type SportId } from '@/core/api/records/academy';
import { type Field, useField } from '@/core/data/useFields';
import { sports as catalogue } from '@/core/domain/sports';
import { SportTags } from '@/staff/shared/SportTags';
import { Button } from '@/ui/button/Button';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { FieldLabel } from '@/ui/form/FieldLabel';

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
    <>
      <FieldLabel>Assigned sports</FieldLabel>
      <SportTags sports={chosen} none="No sports assigned yet" />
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
    </>
  );
}
