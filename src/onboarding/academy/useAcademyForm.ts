import { useState } from 'react';

import { type AcademyForm, emptyForm } from './academyForm';

type TextName = { [Name in keyof AcademyForm]-?: AcademyForm[Name] extends string ? Name : never }[keyof AcademyForm];

/** What the owner has entered on all steps, and the one message below it. */
export function useAcademyForm() {
  const [form, setForm] = useState(emptyForm);
  const [message, say] = useState<string>();
  const change = (changes: Partial<AcademyForm>) => setForm((entered) => ({ ...entered, ...changes }));
  return {
    form,
    change,
    /** What an input of this text needs. */
    text: (name: TextName) => ({
      value: form[name],
      onChangeText: (value: string) => change({ [name]: value }),
    }),
    message,
    /** Takes the message away when there is nothing to say. */
    say: (next?: string) => say(next),
  };
}

export type AcademyFormState = ReturnType<typeof useAcademyForm>;
