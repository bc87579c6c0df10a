import { useState } from 'react';

/** The names of those values that are texts. */
export type TextName<Values> = {
  [Name in keyof Values]-?: Values[Name] extends string ? Name : never;
}[keyof Values];

/**
 * What has been entered in a form, and what ties an input to one of its texts.
 *
 *     const { values, change, field } = useFields({ name: '', city: '', hasConsented: false });
 *     <TextInput {...field('name')} />
 */
export function useFields<Values extends object>(initial: Values) {
  const [values, setValues] = useState(initial);
  const change = (changes: Partial<Values>) => setValues((entered) => ({ ...entered, ...changes }));
  return {
    values,
    change,
    field: (name: TextName<Values>) => ({
      value: values[name],
      onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
    }),
  };
}
