import { useBottomTabBarHeight } from 'expo-router/js-tabs';

import { CoachProfileEditScreen } from './CoachProfileEditScreen';

/** For a coach without an academy. */
export const CoachProfileTab = () => <CoachProfileEditScreen embedded bottomTabBarHeight={useBottomTabBarHeight()} />;
