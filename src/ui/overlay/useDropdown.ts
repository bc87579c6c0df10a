import { useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

import { type Anchor } from './placeMenu';

/** In ms. Without its keyboard, a screen has more room, and what stands on it may move. */
const GROWTH = 100;

/**
 * Opens a `DropdownMenu` at its button:
 *
 *     const { button, isOpen, open, menu } = useDropdown();
 *     return <><View ref={button}>...</View><DropdownMenu choices={...} {...menu} /></>;
 */
export function useDropdown() {
  const button = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const [isOpen, setIsOpen] = useState(false);

  const show = () =>
    button.current?.measureInWindow((x, y, width, height) => {
      setAnchor({ x, y, width, height });
      setIsOpen(true);
    });
  const open = () => {
    if (!Keyboard.isVisible()) {
      show();
      return;
    }
    // It would cover the menu.
    const leaving = Keyboard.addListener('keyboardDidHide', () => {
      leaving.remove();
      setTimeout(show, GROWTH);
    });
    Keyboard.dismiss();
  };
  const close = () => setIsOpen(false);
  return { button, isOpen, open, close, menu: { anchor, visible: isOpen, onClose: close } };
}
