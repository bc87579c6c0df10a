import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { createStore } from '@/core/store';

const setting = createStore({ isReduced: false });
const follow = (isReduced: boolean) => setting.change({ isReduced });

// One subscription for the whole app: in a browser, a component that ends its own would end another one's.
void AccessibilityInfo.isReduceMotionEnabled().then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/** Whether the system asks for less motion. */
export const isMotionReduced = () => setting.getState().isReduced;
export const useReduceMotion = () => useSyncExternalStore(setting.subscribe, isMotionReduced);
