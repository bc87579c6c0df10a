import { type PlayerChanges, type PlayerGender, type PlayerProfile } from '@/core/api/records/player';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { normalizePlayerGenderProfileValue } from '@/core/domain/playerGenders';

/** The texts as they are typed. */
export type ProfileForm = {
  fullName: string;
  email: string;
  phone: string;
  gender: PlayerGender | undefined;
  /** Picked, and not saved yet. */
  photo: PickedImageUpload | undefined;
};

export const profileFormOf = ({ full_name, email, phone, gender }: PlayerProfile): Omit<ProfileForm, 'photo'> => ({
  fullName: full_name,
  email: email ?? '',
  phone: phone ?? '',
  gender: normalizePlayerGenderProfileValue(gender) || undefined,
});

/** Only who signs in has contacts, and one of them at least. */
export function profileComplaint({ fullName, email, phone, gender }: ProfileForm, hasLogin: boolean) {
  if (!fullName.trim()) return 'Full name is required.';
  if (hasLogin) {
    const hasEmail = normalizeEmail(email);
    const hasPhone = normalizeIndianMobile(phone);
    if (!hasEmail && !hasPhone) return 'Either email address or phone number is required.';
    if (!hasEmail && email.trim()) return 'Enter a valid email address.';
    if (!hasPhone && phone.trim()) return 'Enter a valid Indian mobile number.';
  }
  return gender ? undefined : 'Gender is required.';
}

/** What a form sends once it has no complaint. */
export const toPlayerChanges = ({ fullName, email, phone, gender }: ProfileForm, hasLogin: boolean): PlayerChanges => ({
  full_name: fullName.trim(),
  gender: gender!,
  ...(hasLogin && { email: normalizeEmail(email) ?? null, phone: normalizeIndianMobile(phone) ?? null }),
});
