import * as Location from 'expo-location';

import { withSystemDialog } from './appState';
import { type Permission } from './permission';

export type Position = { latitude: number; longitude: number };

type AddressPart = 'streetNumber' | 'street' | 'name' | 'district' | 'city' | 'subregion' | 'region' | 'postalCode';
export type Address = Record<AddressPart, string | null>;

/** To use the position while the app is open; an approximate position is enough. */
export const locationPermission = (): Promise<Permission> => Location.getForegroundPermissionsAsync();
export const requestLocationPermission = (): Promise<Permission> =>
  withSystemDialog(Location.requestForegroundPermissionsAsync);

/** Whether location is switched on for the whole phone. */
export const areLocationServicesOn = () => Location.hasServicesEnabledAsync();

/** Asks the user to switch them on; fails when the user declines. */
export const requestLocationServices = () => withSystemDialog(Location.enableNetworkProviderAsync);

/** What the phone remembers, if it is recent and precise enough: at most `maxAge` milliseconds old, within `accuracy` metres. */
export async function lastPosition({ maxAge, accuracy }: { maxAge: number; accuracy: number }) {
  const last = await Location.getLastKnownPositionAsync({ maxAge, requiredAccuracy: accuracy });
  return last ? toPosition(last) : undefined;
}

/** Finds out where the phone is, to about a hundred metres. That can take long. */
export async function currentPosition() {
  return toPosition(
    await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.Balanced,
      // Whether to ask for better services is up to the caller.
      mayShowUserSettingsDialog: false,
    }),
  );
}

/** The addresses at a position, the best one first. */
export const findAddresses = (position: Position): Promise<Address[]> => Location.reverseGeocodeAsync(position);

const toPosition = ({ coords: { latitude, longitude } }: Location.LocationObject): Position => ({
  latitude,
  longitude,
});
