import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** Lets a screen reader go on from here. Who is faster than the screen, and types by now, goes on there. */
export function moveFocus(view: View) {
  if (!TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

/** In a browser, a dialog gives the focus back to what opened it, and would take the page back there, too. */
export const stayWhenFocusReturns = () => undefined;
