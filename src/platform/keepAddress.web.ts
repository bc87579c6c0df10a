/** A browser goes back before the app can refuse to. */
export const keepAddress = () => history.forward();
