type TabScreen = { navigation: { isFocused: () => boolean } };

/** A browser would leave the other tabs in the page, behind the shown one: within reach of the Tab key and of tests. */
export const tabScreenOptions = ({ navigation }: TabScreen) => ({
  headerShown: false,
  sceneStyle: { display: navigation.isFocused() ? ('flex' as const) : ('none' as const) },
});
