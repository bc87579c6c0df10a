export const tabScreenOptions = { headerShown: false };
