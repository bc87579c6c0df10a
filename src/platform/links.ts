import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

import { settings } from './buildFacts';

/** Opens a web address in the browser, or any other link in the app that it is meant for. Fails where there is none. */
export const openLink = (url: string) => Linking.openURL(url);

/** Lets the player edition that runs already take the link, in place of a second copy of it within this app. */
const NEW_TASK = 0x10000000;

/** Opens a link in the player edition, whatever other app would like to have it: it may hold a secret. */
export const openPlayerEdition = (url: string) =>
  startActivityAsync('android.intent.action.VIEW', {
    data: url,
    packageName: settings.playerPackage,
    className: `${settings.playerPackage}.MainActivity`,
    flags: NEW_TASK,
  });

/** Opens the app's own page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings();

/** Opens the screen that Android names so, as "android.settings.LOCATION_SOURCE_SETTINGS". Not every phone has each. */
export const openIntent = (action: string) => Linking.sendIntent(action);
