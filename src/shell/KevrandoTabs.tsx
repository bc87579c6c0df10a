import { type BottomTabBarProps, Tabs } from 'expo-router/js-tabs';

import { useAuth } from '@/core/session/AuthProvider';

import { screenLayout } from './screenLayout';
import { TabBar } from './TabBar';
import { tabScreenOptions } from './tabScreenOptions';
import { tabTable, type TabVariant } from './tabTables';

const variants = {
  player: { animation: 'none', tabBar: (bar: BottomTabBarProps) => <TabBar {...bar} variant="player" /> },
  coach: { animation: 'shift', tabBar: (bar: BottomTabBarProps) => <TabBar {...bar} variant="coach" /> },
} as const;

export function KevrandoTabs({ variant }: { variant: TabVariant }) {
  const { session } = useAuth();
  const { tabs, hidden, withdrawn } = tabTable(variant, session);
  const { animation, tabBar } = variants[variant];
  return (
    <Tabs
      backBehavior="history"
      tabBar={tabBar}
      screenLayout={screenLayout}
      screenOptions={(screen) => ({ ...tabScreenOptions(screen), animation })}
    >
      {[...tabs.map(({ route }) => route), ...hidden].map((route) => (
        <Tabs.Screen key={route} name={route} />
      ))}
      <Tabs.Protected guard={false}>
        {withdrawn.map((route) => (
          <Tabs.Screen key={route} name={route} />
        ))}
      </Tabs.Protected>
    </Tabs>
  );
}
