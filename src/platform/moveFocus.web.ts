import { type View } from 'react-native';

/** The view needs a `tabIndex` of -1. */
export function moveFocus(view: View) {
  const element = view as unknown as HTMLElement;
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}

export function stayWhenFocusReturns() {
  const opener = document.activeElement;
  if (!(opener instanceof HTMLElement)) return;
  opener.focus = () => {
    // The next time it is an element like any other.
    Reflect.deleteProperty(opener, 'focus');
    // Who is faster than a dialog that fades goes on elsewhere by now.
    if (document.activeElement === document.body) opener.focus({ preventScroll: true });
  };
}
