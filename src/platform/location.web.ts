/*
 * Answers from the switches of the simulated phone, and changes them as a user's consent would.
 * The position comes from the browser where the phone has none set.
 */
import { addressNear } from './indianPlaces';
import { type Position } from './location';
import { readPermission, requestPermission } from './simulatedPermission';
import { phone } from './simulatedPhone';

export const locationPermission = () => readPermission('locationPermission');
export const requestLocationPermission = () => requestPermission('locationPermission');

export const areLocationServicesOn = async () => phone.locationServices === 'on';

export async function requestLocationServices() {
  if (phone.locationServices === 'on') return;
  phone.questions.push('locationServices');
  // The question counts as asked even when it is declined, and the switch stays 'off', so the next
  // request asks and fails again.
  if (phone.locationServices === 'off') throw new Error('The location services stay off.');
  phone.locationServices = 'on';
}

export const lastPosition = async () => phone.lastPosition;

export async function currentPosition() {
  // `phone.position` may be a promise: while it is pending the app waits, and if it fails,
  // `lastPosition` keeps its old value.
  phone.lastPosition = (await phone.position) ?? (await browserPosition());
  return phone.lastPosition;
}

export const findAddresses = async (position: Position) => [addressNear(position)];

const browserPosition = () =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
    );
  });
