import { isSecondPress } from '@/platform/quickPress';

/** For the area around what lies over the screen: two quick presses open it, and leave it open. */
export const closeByPress = (onClose: () => void) => () => {
  if (!isSecondPress()) onClose();
};
