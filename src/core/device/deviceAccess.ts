import { type Permission } from '@/platform/permission';

import { type PermissionKind, requestRuntimePermission } from './permissionQueue';

/** Whether a function of the phone can be used, and if not, where the way there leads. */
export type DeviceAccessStatus = 'ready' | 'permission-request' | 'permission-settings' | 'services-disabled';

type PermissionAccess = {
  read: () => Promise<Permission>;
  request: () => Promise<unknown>;
  /** Whether to ask the user for what is missing. */
  mayAsk: boolean;
};

/** Reads again after a question: the answer to it may be older than what the user has set since. */
export async function ensurePermission(kind: PermissionKind, { read, request, mayAsk }: PermissionAccess) {
  const permission = await read();
  if (permission.granted || !mayAsk) return permission;
  await requestRuntimePermission(kind, request);
  return read();
}

export const accessOf = ({ granted, canAskAgain }: Permission): DeviceAccessStatus =>
  granted ? 'ready' : canAskAgain ? 'permission-request' : 'permission-settings';
