type TabScreen = { navigation: { isFocused: () => boolean } };

export const tabScreenOptions = (_screen: TabScreen) => ({ headerShown: false });
