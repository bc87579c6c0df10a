import { type ReactNode, useState } from 'react';
import { Modal } from 'react-native';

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
export function ModalLayer({ visible, fades, onClose, children, ...label }: ModalLayerProps) {
  const alert = usePieceOnTop(visible);
  // The screen often drops what a layer is about together with `visible`: what fades out stays as it was.
  const [shown, setShown] = useState(children);
  if (visible && shown !== children) setShown(children);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={fades ? 'fade' : 'none'}
      visible={visible}
      onRequestClose={() => onClose()}
      {...label}
    >
      {shown}
      {alert}
    </Modal>
  );
}
