import { useState } from 'react';

import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { spacing } from '@/ui/theme/theme';

import { Sample } from './Sample';

const long = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune';

export function FormFieldSection() {
  const [name, setName] = useState('');
  const [story, setStory] = useState(`${long}.\n\nIt grows with its text.`);
  return (
    <>
      <Sample name="Empty, filled, hidden, locked">
        <FormField aria-label="Name" placeholder="Name" value={name} onChangeText={setName} />
        <FormField aria-label="Academy" defaultValue={long} />
        <FormField secureTextEntry aria-label="Password" defaultValue="password" />
        <FormField editable={false} aria-label="Locked" value="Locked" />
      </Sample>
      <Sample name="Several lines">
        <FormField
          multiline
          aria-label="About the academy"
          placeholder="About the academy"
          value={story}
          onChangeText={setStory}
          style={{ paddingVertical: spacing.md }}
        />
      </Sample>
      <Sample name="What is wrong with what was entered">
        <FormError>Enter the name of the academy.</FormError>
      </Sample>
    </>
  );
}
