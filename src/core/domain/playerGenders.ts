import { type PlayerGender } from '@/core/api/records/player';

export const PLAYER_GENDER_OPTIONS: { value: PlayerGender; label: string }[] = [
  { value: 'male', label: 'Male' },
  { value: 'female', label: 'Female' },
  { value: 'other', label: 'Other' },
  { value: 'prefer_not_to_say', label: 'Prefer not to say' },
];

/** Older profiles spell the same answers differently. */
export function normalizePlayerGenderProfileValue(text: string | null | undefined): PlayerGender | '' {
  const value = (text ?? '')
    .trim()
    .toLowerCase()
    .replaceAll(/[\s-]+/g, '_')
    .replace(/^prefer_not_to_disclose$/, 'prefer_not_to_say');
  return PLAYER_GENDER_OPTIONS.find((option) => option.value === value)?.value ?? '';
}

export function getPlayerGenderLabel(text: string | null | undefined) {
  const value = normalizePlayerGenderProfileValue(text);
  return PLAYER_GENDER_OPTIONS.find((option) => option.value === value)?.label ?? '';
}

/** For below the choice of a gender. */
export const openCategoryHint = (text: string | null | undefined) =>
  isOpenCategoryOnlyGender(text) ? 'This selection is eligible for open-category events only.' : undefined;

/** Tournaments for women or men alone are closed to them. */
export const isOpenCategoryOnlyGender = (text: string | null | undefined) =>
  ['other', 'prefer_not_to_say'].includes(normalizePlayerGenderProfileValue(text));
