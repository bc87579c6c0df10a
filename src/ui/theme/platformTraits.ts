/** Animations need no work of JavaScript for each frame. */
export const hasNativeDriver = true;

/** Dragging the content closes the keyboard. */
export const keyboardDismissMode = 'on-drag';
