import { parseIsoDate, startOfDay } from '@/core/calendar';

/** "2000-08-21" while its eight digits are being typed. */
export function formatDateInput(text: string) {
  const digits = text.replaceAll(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].filter(Boolean).join('-');
}

/** In whole years. Who is born on 29 February gets a year older on 1 March where that day is missing. */
export function calculateAge(birth: Date, today: Date) {
  const hadBirthday =
    today.getMonth() > birth.getMonth() ||
    (today.getMonth() === birth.getMonth() && today.getDate() >= birth.getDate());
  return today.getFullYear() - birth.getFullYear() - (hadBirthday ? 0 : 1);
}

type DateOfBirth = { isValid: boolean; age?: number; message: string };

const refused = (message: string) => ({ isValid: false, message });

export function validateDateOfBirth(text: string): DateOfBirth {
  const trimmed = text.trim();
  if (!/^\d{4}-\d{2}-\d{2}$/.test(trimmed)) {
    return refused('Use date of birth format YYYY-MM-DD, for example 2000-08-21.');
  }
  const birth = parseIsoDate(trimmed);
  if (!birth) return refused('Enter a valid date of birth.');
  const today = startOfDay(new Date());
  if (birth > today) return refused('Date of birth cannot be in the future.');
  const age = calculateAge(birth, today);
  return age > 120 ? refused('Enter a realistic date of birth.') : { isValid: true, age, message: '' };
}
