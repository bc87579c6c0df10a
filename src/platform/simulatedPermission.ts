/*
 * Translates the phone's permission switches into a `Permission`; a request records its question
 * and may grant it.
 */
import { type Permission } from './permission';
import { phone } from './simulatedPhone';

type Name = 'cameraPermission' | 'libraryPermission' | 'locationPermission' | 'notificationPermission';

export async function readPermission(name: Name): Promise<Permission> {
  return { granted: ['granted', 'limited'].includes(phone[name]), canAskAgain: phone[name] !== 'refused' };
}

export async function requestPermission(name: Name) {
  // 'refused on request' stays as it is, so `canAskAgain` remains true and each request asks anew.
  if (phone[name].endsWith('on request')) phone.questions.push(name);
  if (phone[name] === 'granted on request') phone[name] = 'granted';
  return readPermission(name);
}
