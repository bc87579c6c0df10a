import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const listeners = new Set<() => void>();

const set = (setting: boolean) => {
  isReduced = setting;
  listeners.forEach((listener) => listener());
};
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

// One subscription for the whole app: in a browser, a component that ends its own would end another one's.
void AccessibilityInfo.isReduceMotionEnabled().then(set);
AccessibilityInfo.addEventListener('reduceMotionChanged', set);

/** Whether the system asks for less motion. */
export const isMotionReduced = () => isReduced;
export const useReduceMotion = () => useSyncExternalStore(subscribe, isMotionReduced);
