import { useState } from 'react';

import { Button } from '@/ui/button/Button';
import { FormField } from '@/ui/form/FormField';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { HeadingText } from '@/ui/text/HeadingText';

import { Sample } from './Sample';

export function DialogCardSection() {
  const [isOpen, setIsOpen] = useState(false);
  const [name, setName] = useState('Asha Rao');
  const close = () => setIsOpen(false);
  return (
    <Sample name={`The frame of dialogs with content of their own: ${name}`}>
      <Button tone="ghost" onPress={() => setIsOpen(true)}>
        Edit the name
      </Button>
      <DialogCard visible={isOpen} aria-label="Edit name" closeLabel="Close name update" onClose={close}>
        <HeadingText>Edit name</HeadingText>
        <FormField aria-label="Full name" value={name} onChangeText={setName} />
        <Button icon="check" onPress={close}>
          Save name
        </Button>
      </DialogCard>
    </Sample>
  );
}
