import { AccessibilityInfo, type View } from 'react-native';

/** Lets a screen reader go on from here. */
export const moveFocus = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
