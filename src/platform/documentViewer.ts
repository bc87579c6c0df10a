import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

const GRANT_READ = 1;

/** The address under which other apps may be given the file. The end of its name tells them what it holds. */
export const shareableAddress = (file: string) => getContentUriAsync(file);

export const canOpenDocument = (address: string) => Linking.canOpenURL(address);

/** Opens the document in another app. The phone tells at once when that fails, else when the user is back, or never. */
export const openDocument = (address: string) =>
  Promise.race([
    startActivityAsync('android.intent.action.VIEW', { data: address, flags: GRANT_READ }),
    new Promise((resolve) => setTimeout(resolve, 1000)),
  ]);
