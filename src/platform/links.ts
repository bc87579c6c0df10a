import { Linking } from 'react-native';

/** Opens a web address in the browser, or any other link in the app that it is meant for. Fails where there is none. */
export const openLink = (url: string) => Linking.openURL(url);

/** Opens the app's own page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings();

/** Opens the screen that Android names so, as "android.settings.LOCATION_SOURCE_SETTINGS". Not every phone has each. */
export const openIntent = (action: string) => Linking.sendIntent(action);
