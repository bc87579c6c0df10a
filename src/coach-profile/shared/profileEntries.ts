import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type CoachProfile } from '@/core/api/records/coachProfile';

type Lists = Pick<CoachProfile, 'certificates' | 'experiences'>;

/** What the coach's own profile lists: it comes with the login alone. */
export async function listEntries<List extends keyof Lists>(list: List, accessToken: string): Promise<Lists[List]> {
  return (await authApi.me(accessToken)).coach_profile?.[list] ?? [];
}

export async function loadCertificate(id: string, accessToken: string) {
  return found(await listEntries('certificates', accessToken), id, 'Certificate not found.');
}

export async function loadExperience(id: string, accessToken: string) {
  return found(await listEntries('experiences', accessToken), id, 'Experience not found.');
}

function found<Entry extends { id: string }>(entries: Entry[], id: string, otherwise: string) {
  const entry = entries.find((one) => one.id === id);
  if (!entry) throw new ApiError(otherwise, 404);
  return entry;
}
