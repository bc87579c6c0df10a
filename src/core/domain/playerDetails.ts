import { type NewPlayer, type PlayerGender } from '@/core/api/records/player';
import { parseIsoDate, todayIso } from '@/core/calendar';

/** What a form asks about a new player. */
export type PlayerDetails = {
  fullName: string;
  /** "YYYY-MM-DD" */
  dateOfBirth: string;
  gender: PlayerGender | undefined;
};

/** Of anybody: a day that exists and has come. */
export function isValidDateOfBirth(text: string) {
  const date = text.trim();
  return parseIsoDate(date) !== undefined && date <= todayIso();
}

/** What a form sends once its checks have passed. */
export const toNewPlayer = ({ fullName, dateOfBirth, gender }: PlayerDetails): NewPlayer => ({
  full_name: fullName.trim(),
  date_of_birth: dateOfBirth.trim(),
  gender: gender!,
});
