import { useState, useSyncExternalStore } from 'react';

import { type Field, useFields } from '@/core/data/useFields';

import { type AcademyForm, emptyForm, type Owner } from './academyForm';

const fixed = (text: string): Field<string> => ({ read: () => text, write: () => {}, subscribe: () => () => {} });

/** What the owner has entered on all steps, and the one message below it. The details of a login stand as they are. */
export function useAcademyForm(login?: Owner) {
  const { fields, values, change, subscribe } = useFields(emptyForm);
  const form: AcademyForm = { ...useSyncExternalStore(subscribe, values), ...login };
  const [message, say] = useState<string>();
  return {
    form,
    change,
    fields: login
      ? { ...fields, fullName: fixed(login.fullName), email: fixed(login.email), phone: fixed(login.phone) }
      : fields,
    message,
    /** Takes the message away when there is nothing to say. */
    say: (next?: string) => say(next),
  };
}

export type AcademyFormState = ReturnType<typeof useAcademyForm>;

/** Nothing can be typed into it while it is locked. */
export type StepForm = AcademyFormState & { isLocked: boolean };
