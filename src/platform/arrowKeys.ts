import { type View } from 'react-native';

/** A phone has no such keys; who uses it with a switch or a screen reader has actions for the same. */
export const onArrowKeys = (_view: View | null, _turn: (by: 1 | -1) => void) => (): void => undefined;
