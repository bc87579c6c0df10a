/*
 * Records in `phone.openedLinks` what the app opens, or fails for a link that starts with an entry
 * of `phone.unknownLinks`; web addresses also open a tab.
 */
import { phone } from './simulatedPhone';

export async function openLink(url: string) {
  await open(url);
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
}

export const openAppSettings = () => open('app-settings:');

export const openIntent = (action: string) => open(action);

async function open(link: string) {
  if (phone.unknownLinks.some((start) => link.startsWith(start)))
    throw new Error(`Nothing on this phone opens ${link}.`);
  phone.openedLinks.push(link);
}
