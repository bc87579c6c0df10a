import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';

const GRANT_READ = 1;

/** The address under which other apps may be given the file. The end of its name tells them what it holds. */
export const shareableAddress = (file: string) => getContentUriAsync(file);

export const canOpenDocument = (address: string) => Linking.canOpenURL(address);

/** Opens the document in another app; ends when the user comes back. */
export async function openDocument(address: string) {
  await startActivityAsync('android.intent.action.VIEW', { data: address, flags: GRANT_READ });
}
