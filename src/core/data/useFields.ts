import { useState } from 'react';

/**
 * The texts of a form, and what ties an input to one of them.
 *
 *     const { values, field } = useFields({ name: '', city: '' });
 *     <TextInput {...field('name')} />
 */
export function useFields<Name extends string>(initial: Record<Name, string>) {
  const [values, setValues] = useState(initial);
  const change = (changes: Partial<Record<Name, string>>) => setValues((typed) => ({ ...typed, ...changes }));
  return {
    values,
    change,
    field: (name: Name) => ({
      value: values[name],
      onChangeText: (text: string) => change({ [name]: text } as Partial<Record<Name, string>>),
    }),
  };
}
