import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RevealingScrollView } from '@/ui/screen/RevealingScrollView';
import { shadow } from '@/ui/theme/theme';

import { choiceFrame, ChoiceLines, type ChoiceListProps } from './ChoiceList';
import { closeByPress } from './closeByPress';
import { ModalLayer } from './ModalLayer';
import { type Anchor, type Covered, placeMenu } from './placeMenu';

type DropdownMenuProps<Value> = Partial<Covered> &
  ChoiceListProps<Value> & {
    'aria-label': string;
    /** Of the area around the menu. */
    closeLabel: string;
    /** The button that opened it; none until that has been measured. */
    anchor?: Anchor;
    visible: boolean;
    onClose: () => void;
  };

/**
 * A list that floats at the button which opened it, and scrolls when it is long. It lies over the whole screen, since
 * Android scrolls nothing that hangs outside of its parent. See `useDropdown`.
 */
export function DropdownMenu<Value>({
  'aria-label': label,
  closeLabel,
  anchor,
  visible,
  onClose,
  topInset,
  bottomObstructionHeight,
  ...list
}: DropdownMenuProps<Value>) {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  if (!anchor) return null;
  const { x: left, width } = anchor;
  const place = placeMenu(anchor, list.choices.length, {
    windowHeight,
    topInset: topInset ?? top,
    bottomObstructionHeight: bottomObstructionHeight ?? bottom,
  });
  return (
    <ModalLayer fades visible={visible} onClose={onClose} aria-label={label}>
      <RevealingScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={[styles.menu, { left, width, ...place }]}
      >
        <ChoiceLines opensAtChosen {...list} />
      </RevealingScrollView>
      {/* After the list, so that the keyboard and screen readers begin in there. */}
      <Pressable
        role="button"
        aria-label={closeLabel}
        onPress={closeByPress(onClose)}
        style={StyleSheet.absoluteFill}
      />
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    zIndex: 1,
    ...choiceFrame,
    ...shadow,
  },
});
