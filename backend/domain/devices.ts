import { type DeviceRegistration } from '@/core/api/records/notification';
import { RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

import { type Caller, hasSignedOut } from './tokens';

/**
 * An edition that changes hands no longer gets the notifications of the login before; the other one on the same phone
 * goes on. A registration may be on its way while its user signs out.
 */
export function registerDevice(state: State, { login, signInId }: Caller, registration: DeviceRegistration) {
  if (hasSignedOut(state, signInId)) throw new RefusedToken();
  const others = state.devices.filter(
    ({ expo_push_token, app_variant }) =>
      expo_push_token !== registration.expo_push_token || app_variant !== registration.app_variant,
  );
  state.devices = [...others, { ...registration, login_id: login.id, sign_in_id: signInId }];
}

/** One that comes late must not undo what a new sign-in on the same device has registered. */
export function unregisterDevice(state: State, signInId: string, pushToken: string) {
  state.devices = state.devices.filter(
    ({ sign_in_id, expo_push_token }) => sign_in_id !== signInId || expo_push_token !== pushToken,
  );
}
