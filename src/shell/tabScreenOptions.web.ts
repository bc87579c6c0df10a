type TabScreen = {
  route: { key: string };
  navigation: { getState: () => { index: number; routes: { key: string }[] } };
};

/** A browser would leave the other tabs in the page, behind the shown one: within reach of the Tab key and of tests. */
export function tabScreenOptions({ route, navigation }: TabScreen) {
  const { index, routes } = navigation.getState();
  // Also while another screen covers all tabs: nobody would ask again when that closes.
  const isShown = routes[index]?.key === route.key;
  return { headerShown: false, sceneStyle: { display: isShown ? ('flex' as const) : ('none' as const) } };
}
