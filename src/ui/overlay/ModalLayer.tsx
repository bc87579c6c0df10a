import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { stayWhenFocusReturns } from '@/platform/moveFocus';
import { rememberPress } from '@/platform/quickPress';
import { setInert } from '@/platform/setInert';
import { RevealContext } from '@/ui/screen/RevealingScrollView';

import { usePieceOnTop } from './onTop';

type ModalLayerProps = {
  visible: boolean;
  'aria-label'?: string;
  /** Without it, the content moves by itself. */
  fades?: boolean;
  /** Called by the phone's back action. */
  onClose: () => void;
  children: ReactNode;
};

/** Lies over the whole screen, the phone's own bars included, but not over the screen's alert. */
export function ModalLayer({ visible: isWanted, fades, onClose, children, ...label }: ModalLayerProps) {
  // A notification may open another screen, over which this has nothing to say.
  const visible = useIsFocused() && isWanted;
  const alert = usePieceOnTop(visible);
  // The screen often drops what a layer is about together with `visible`: what fades out stays as it was.
  const [shown, setShown] = useState(children);
  if (visible && shown !== children) setShown(children);
  // It has had its answer, and takes no other.
  const content = useRef<View>(null);
  useEffect(() => setInert(content.current, !visible), [visible]);
  // Before the layer takes the focus.
  useLayoutEffect(() => {
    if (!visible) return;
    stayWhenFocusReturns();
    rememberPress();
  }, [visible]);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={fades ? 'fade' : 'none'}
      visible={visible}
      onRequestClose={() => visible && onClose()}
      {...label}
    >
      <View ref={content} style={styles.content}>
        <RevealContext value={undefined}>{shown}</RevealContext>
      </View>
      {alert}
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
