import { calculateAge, parseIsoDate } from '@/core/calendar';

type DateOfBirth = { isValid: boolean; age?: number; message: string };

const refused = (message: string) => ({ isValid: false, message });

export function validateDateOfBirth(text: string): DateOfBirth {
  const trimmed = text.trim();
  if (!/^\d{4}-\d{2}-\d{2}$/.test(trimmed)) {
    return refused('Use date of birth format YYYY-MM-DD, for example 2000-08-21.');
  }
  const birth = parseIsoDate(trimmed);
  if (!birth) return refused('Enter a valid date of birth.');
  const today = new Date();
  if (birth > today) return refused('Date of birth cannot be in the future.');
  const age = calculateAge(birth, today);
  return age > 120 ? refused('Enter a realistic date of birth.') : { isValid: true, age, message: '' };
}
