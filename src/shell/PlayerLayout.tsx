import { Tabs } from 'expo-router/js-tabs';

import { tabScreenOptions } from './tabScreenOptions';

export function PlayerLayout() {
  return <Tabs backBehavior="history" tabBar={() => null} screenOptions={tabScreenOptions} />;
}
