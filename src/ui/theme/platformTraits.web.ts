export const hasNativeDriver = false;

/** A browser scrolls by itself to what is typed, which would count as a drag and take the focus away. */
export const keyboardDismissMode = 'none';
