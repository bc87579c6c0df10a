import { Tabs } from 'expo-router/js-tabs';

import { tabScreenOptions } from './tabScreenOptions';

export function CoachLayout() {
  return <Tabs backBehavior="history" tabBar={() => null} screenOptions={tabScreenOptions} />;
}
