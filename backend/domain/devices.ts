import { type DeviceRegistration } from '@/core/api/records/notification';
import { type State } from '@backend/state';

import { type Login } from './logins';
import { type Caller } from './tokens';

/** Where a login gets its push notifications, until the sign-in ends that registered the device. */
export type Device = DeviceRegistration & { login_id: string; sign_in_id: string };

/** A device that changes hands no longer gets the notifications of the login before. */
export function registerDevice(state: State, { login, signInId }: Caller, registration: DeviceRegistration) {
  const others = state.devices.filter(({ expo_push_token }) => expo_push_token !== registration.expo_push_token);
  state.devices = [...others, { ...registration, login_id: login.id, sign_in_id: signInId }];
}

export function unregisterDevice(state: State, login: Login, pushToken: string) {
  state.devices = state.devices.filter(
    (device) => device.login_id !== login.id || device.expo_push_token !== pushToken,
  );
}
