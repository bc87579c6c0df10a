import { type ReactNode } from 'react';
import { Modal } from 'react-native';

type ModalLayerProps = {
  visible: boolean;
  'aria-label'?: string;
  /** Without it, the content moves by itself. */
  fades?: boolean;
  /** Called by the phone's back action. */
  onClose: () => void;
  children: ReactNode;
};

/** Lies over the whole screen, the phone's own bars included. */
export const ModalLayer = ({ fades, onClose, ...layer }: ModalLayerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType={fades ? 'fade' : 'none'}
    onRequestClose={onClose}
    {...layer}
  />
);
