import { useIsFocused } from 'expo-router';
import { Fragment, type ReactElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  FlatList,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RevealingScrollView } from '@/ui/screen/RevealingScrollView';
import { colors, radius, screen, spacing } from '@/ui/theme/theme';

import { closeByPress } from './closeByPress';
import { createDraggedSheet } from './draggedSheet';
import { ModalLayer } from './ModalLayer';

type BottomSheetProps = {
  visible: boolean;
  /** What the sheet is for. */
  'aria-label': string;
  /** Of the area around the sheet, which closes it. */
  closeLabel: string;
  /** It may take most of the screen, and scrolls where that is too low, as it is above the keyboard. */
  isHigh?: boolean;
  /** They stay in their places while what is between them scrolls. */
  head?: ReactNode;
  foot?: ReactNode;
  /** What a high sheet holds when there may be hundreds, each with a key. Only those near are drawn. */
  rows?: ReactElement[];
  /** Only the phone's back action closes it. */
  isLocked?: boolean;
  /** The screen sets `visible` to false. */
  onClose: () => void;
  /** The sheet has gone, and nothing of it is in the way any more. */
  onHidden?: () => void;
  children?: ReactNode;
};

const LOW = 480;

/**
 * Rises over the dimmed screen, clear of the keyboard, and can be dragged down by its handle. Most are no higher than 480.
 */
export function BottomSheet({
  visible: isWanted,
  'aria-label': label,
  closeLabel,
  isHigh,
  head,
  foot,
  rows,
  isLocked,
  onClose,
  onHidden,
  children,
}: BottomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [sheet] = useState(() => createDraggedSheet(isHigh ? height : LOW));
  // What it holds begins afresh, also when it is opened again while it still sinks.
  const [opening, setOpening] = useState({ isWanted, count: 0 });
  if (isWanted !== opening.isWanted) setOpening({ isWanted, count: opening.count + Number(isWanted) });
  // It rises anew when the screen is shown again.
  const visible = useIsFocused() && isWanted;
  const [isPresent, setIsPresent] = useState(visible);
  if (visible && !isPresent) setIsPresent(true);

  useEffect(() => {
    if (visible) sheet.rise();
    else sheet.sink(() => setIsPresent(false));
  }, [visible, sheet]);
  useEffect(() => sheet.follow(isLocked ? undefined : onClose), [sheet, isLocked, onClose]);

  const tellHidden = useEffectEvent(() => onHidden?.());
  useEffect(() => {
    if (!isPresent) tellHidden();
  }, [isPresent]);

  const content = () => {
    if (rows) {
      return (
        <FlatList
          data={rows}
          renderItem={({ item }) => <View style={styles.row}>{item}</View>}
          initialNumToRender={20}
          windowSize={5}
          keyboardShouldPersistTaps="handled"
          style={styles.scroller}
        />
      );
    }
    if (!isHigh) return children;
    return (
      <RevealingScrollView keyboardShouldPersistTaps="handled" style={styles.scroller}>
        {children}
      </RevealingScrollView>
    );
  };

  return (
    <ModalLayer aria-label={label} visible={isPresent} onClose={onClose}>
      {/* The keyboard covers the phone's own bar, for which the sheet leaves room already. */}
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.layer}>
        <Animated.View
          style={[styles.sheet, { paddingBottom: bottom + spacing.lg, transform: [{ translateY: sheet.offset }] }]}
        >
          <View style={styles.strip} {...sheet.gestures}>
            <View style={styles.handle} />
          </View>
          <Fragment key={opening.count}>
            {head}
            {content()}
            {foot}
          </Fragment>
        </Animated.View>
        {/* After the sheet, so that a screen reader begins in there. */}
        <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: sheet.presence }]}>
          <Pressable
            role="button"
            aria-label={closeLabel}
            disabled={isLocked}
            onPress={closeByPress(onClose)}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </KeyboardAvoidingView>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.72)' },
  sheet: {
    zIndex: 1,
    width: '100%',
    maxWidth: screen.maxWidth,
    maxHeight: '92%',
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surface,
  },
  strip: { alignItems: 'center', justifyContent: 'center', height: 44, userSelect: 'none' },
  scroller: { flexGrow: 0 },
  row: { paddingBottom: spacing.lg },
  handle: { width: 44, height: 4, borderRadius: 2, backgroundColor: colors.mutedDark },
});
