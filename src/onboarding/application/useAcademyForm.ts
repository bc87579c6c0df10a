import { useState } from 'react';

import { type TextName, useFields } from '@/core/data/useFields';

import { type AcademyForm, emptyForm, type Owner } from './academyForm';

/** What the owner has entered on all steps, and the one message below it. The details of a login stand as they are. */
export function useAcademyForm(login?: Owner) {
  const { values, change, field } = useFields(emptyForm);
  const form = { ...values, ...login };
  const [message, say] = useState<string>();
  return {
    form,
    change,
    field: (name: TextName<AcademyForm>) => ({ ...field(name), value: form[name] }),
    message,
    /** Takes the message away when there is nothing to say. */
    say: (next?: string) => say(next),
  };
}

export type AcademyFormState = ReturnType<typeof useAcademyForm>;
