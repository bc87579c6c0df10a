import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { type TextInputProps } from 'react-native';

import { createStore } from '@/core/store';

import { type TextInputHandle } from './TextInput';

type Place = { id: string; input: TextInputHandle };

const FOLLOWING = 4;
const inOrderOfTheScreen = ({ input: one }: Place, { input: other }: Place) =>
  one.compareDocumentPosition(other) & FOLLOWING ? -1 : 1;

/** The inputs of a form, whichever came first. */
function createInputs() {
  const { getState, change, subscribe } = createStore({ places: [] as Place[] });
  const after = (id: string) => {
    const { places } = getState();
    const index = places.findIndex((place) => place.id === id);
    return index < 0 ? undefined : places[index + 1]?.input;
  };
  return {
    subscribe,
    after,
    /** Answers how it leaves. */
    join: (place: Place) => {
      change({ places: [...getState().places, place].sort(inOrderOfTheScreen) });
      return () => change({ places: getState().places.filter((other) => other !== place) });
    },
  };
}

const FormContext = createContext<{ inputs: ReturnType<typeof createInputs>; onSubmit?: () => void } | undefined>(
  undefined,
);

type FormProps = {
  /** What the main button does. */
  onSubmit?: () => void;
  children: ReactNode;
};

/** Within it, the keyboard's key leads from field to field, and sends from the last one. */
export function Form({ onSubmit, children }: FormProps) {
  const [inputs] = useState(createInputs);
  return <FormContext value={{ inputs, onSubmit }}>{children}</FormContext>;
}

/** What the keyboard's key does in an input of a form. In a text of several lines it begins the next one. */
export function useSubmitKey({ multiline, editable = true }: Pick<TextInputProps, 'multiline' | 'editable'>) {
  const form = useContext(FormContext);
  const inputs = form?.inputs;
  const id = useId();
  const ref = useRef<TextInputHandle>(null);
  const isLast = useSyncExternalStore(inputs?.subscribe ?? subscribeToNothing, () => !inputs?.after(id));

  useEffect(
    () => (ref.current && editable ? inputs?.join({ id, input: ref.current }) : undefined),
    [inputs, id, editable],
  );

  if (!form || multiline) return { ref };
  return {
    ref,
    returnKeyType: isLast ? 'done' : 'next',
    // The keyboard stays open between two fields.
    submitBehavior: isLast ? 'blurAndSubmit' : 'submit',
    onSubmitEditing: () => (isLast ? form.onSubmit?.() : form.inputs.after(id)?.focus()),
  } as const;
}

const subscribeToNothing = () => () => undefined;
