import { ApiError } from '@/core/api/client';

/** Whom a refusal names because the login has the same player already. */
export function existingPlayerIn(failure: unknown) {
  const { code, details } = failure instanceof ApiError ? failure : {};
  const { existing_player_id: id } = Object(details) as { existing_player_id?: unknown };
  return code === 'DUPLICATE_LINKED_PLAYER' && typeof id === 'string' && id !== '' ? id : undefined;
}
