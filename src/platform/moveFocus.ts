import { AccessibilityInfo, type View } from 'react-native';

/** Lets a screen reader go on from here. */
export const moveFocus = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** In a browser, a dialog gives the focus back to what opened it, and would take the page back there, too. */
export const stayWhenFocusReturns = () => undefined;
