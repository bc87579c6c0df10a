export const tabScreenOptions = (_screen: unknown) => ({ headerShown: false });
