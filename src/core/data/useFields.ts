import { useState, useSyncExternalStore } from 'react';

import { createStore } from '@/core/store';

/** One value of a form. Whatever reads it by `useField` is drawn anew when it changes, and nothing else is. */
export type Field<Value> = {
  read: () => Value;
  write: (value: Value) => void;
  /** Answers how to stop listening. */
  subscribe: (listener: () => void) => () => void;
};

export type Fields<Values> = { readonly [Name in keyof Values]: Field<Values[Name]> };

export type Form<Values> = {
  fields: Fields<Values>;
  /** All that is entered by now, for whatever is done with it. */
  values: () => Values;
  change: (changes: Partial<Values>) => void;
  subscribe: Field<Values>['subscribe'];
};

/** Each value is there from the start, if only as `undefined`. */
export function createForm<Values extends object>({
  getState,
  change,
  subscribe,
}: ReturnType<typeof createStore<Values>>): Form<Values> {
  const fieldOf = (name: string) => ({
    read: () => getState()[name as keyof Values],
    write: (value: unknown) => change({ [name]: value } as Partial<Values>),
    subscribe,
  });
  return {
    fields: Object.fromEntries(Object.keys(getState()).map((name) => [name, fieldOf(name)])) as Fields<Values>,
    values: getState,
    change,
    subscribe,
  };
}

/**
 * What has been entered in a form. A key press draws its own field alone: the screen reads the values when it needs
 * them, and by `useField` or `useEntered` those that decide on what it shows.
 *
 *     const { fields, values } = useFields({ name: '', sport: 'football' });
 *     const [sport, setSport] = useField(fields.sport);
 *     <TextInput field={fields.name} />
 *     <Button onPress={() => send(values())}>Send</Button>
 */
export const useFields = <Values extends object>(initial: Values) =>
  useState(() => createForm(createStore(initial)))[0];

/** Like `useState`, of one value in a form. */
export const useField = <Value>({ subscribe, read, write }: Field<Value>) =>
  [useSyncExternalStore(subscribe, read), write] as const;

/** What is worked out from the values, as a text or a yes or no; the component is drawn anew when that changes. */
export const useEntered = <Values, Answer extends string | number | boolean | undefined>(
  { subscribe, values }: Pick<Form<Values>, 'subscribe' | 'values'>,
  answer: (entered: Values) => Answer,
) => useSyncExternalStore(subscribe, () => answer(values()));
