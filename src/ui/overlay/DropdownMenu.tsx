import { type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors, radius, shadow } from '@/ui/theme/theme';

import { closeByPress } from './closeByPress';
import { ModalLayer } from './ModalLayer';
import { type Anchor, type Covered, placeMenu } from './placeMenu';

type DropdownMenuProps = Partial<Covered> & {
  'aria-label': string;
  /** Of the area around the menu. */
  closeLabel: string;
  /** The button that opened it; none until that has been measured. */
  anchor?: Anchor;
  visible: boolean;
  onClose: () => void;
  /** Its rows, each `ROW` high. */
  children: ReactNode[];
};

/**
 * A list that floats at the button which opened it, and scrolls when it is long. It lies over the whole screen, since
 * Android scrolls nothing that hangs outside of its parent. See `useDropdown`.
 */
export function DropdownMenu({
  closeLabel,
  anchor,
  visible,
  onClose,
  topInset,
  bottomObstructionHeight,
  children,
  ...label
}: DropdownMenuProps) {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  if (!anchor) return null;
  const { x: left, width } = anchor;
  const place = placeMenu(anchor, children.length, {
    windowHeight,
    topInset: topInset ?? top,
    bottomObstructionHeight: bottomObstructionHeight ?? bottom,
  });
  return (
    <ModalLayer fades visible={visible} onClose={onClose} {...label}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={[styles.menu, { left, width, ...place }]}>
        {children}
      </ScrollView>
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
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    ...shadow,
  },
});
