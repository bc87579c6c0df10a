import { type View } from 'react-native';

/** The view needs a `tabIndex` of -1. */
export const moveFocus = (view: View) => (view as unknown as HTMLElement).focus({ preventScroll: true });
