import { type View } from 'react-native';

/** A phone takes away at once what is closed. */
export const setInert = (_view: View | null, _isInert: boolean) => undefined;
