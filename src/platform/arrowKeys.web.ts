import { type View } from 'react-native';

const steps: Partial<Record<string, 1 | -1>> = { ArrowDown: 1, ArrowUp: -1 };

/** For as long as the view has the focus. Answers how to stop listening. */
export function onArrowKeys(view: View | null, turn: (by: 1 | -1) => void) {
  const element = view as unknown as HTMLElement | null;
  const press = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    // It would scroll the page as well.
    event.preventDefault();
    turn(step);
  };
  element?.addEventListener('keydown', press);
  return () => element?.removeEventListener('keydown', press);
}
