import { useState } from 'react';

import { type AcademyForm, emptyForm, type Owner } from './academyForm';

export type TextName = {
  [Name in keyof AcademyForm]-?: AcademyForm[Name] extends string ? Name : never;
}[keyof AcademyForm];

/** What the owner has entered on all steps, and the one message below it. The details of a login stand as they are. */
export function useAcademyForm(login?: Owner) {
  const [entered, setForm] = useState(emptyForm);
  const form = { ...entered, ...login };
  const [message, say] = useState<string>();
  const change = (changes: Partial<AcademyForm>) => setForm((current) => ({ ...current, ...changes }));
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
