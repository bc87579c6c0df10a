import { openAppSettings, openIntent } from '@/platform/links';
import {
  areLocationServicesOn,
  locationPermission,
  requestLocationPermission,
  requestLocationServices,
} from '@/platform/location';

import { accessOf, type DeviceAccessStatus, ensurePermission } from './deviceAccess';

type LocationOptions = {
  /** Asks for the permission where it is missing. */
  requestPermission?: boolean;
  /** Asks to switch location on where it is off for the whole phone. */
  requestServices?: boolean;
};

/** Whether the app may know where the phone is. */
export async function ensureForegroundLocationAccess({
  requestPermission = false,
  requestServices = false,
}: LocationOptions = {}): Promise<DeviceAccessStatus> {
  const permission = await ensurePermission('location', {
    read: locationPermission,
    request: requestLocationPermission,
    mayAsk: requestPermission,
  });
  if (!permission.granted) return accessOf(permission);
  if (await areLocationServicesOn()) return 'ready';
  if (!requestServices) return 'services-disabled';
  await requestLocationServices().catch(() => undefined);
  return (await areLocationServicesOn()) ? 'ready' : 'services-disabled';
}

const SERVICES_PAGE = 'android.settings.LOCATION_SOURCE_SETTINGS';

/** Opens the page of the phone's settings that can give what is missing. */
export async function openLocationSettings(status: DeviceAccessStatus) {
  if (status === 'services-disabled') await openIntent(SERVICES_PAGE).catch(openAppSettings);
  else await openAppSettings();
}
