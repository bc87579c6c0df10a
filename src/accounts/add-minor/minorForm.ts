import { addDays, todayIso, yearsBefore } from '@/core/calendar';
import { isValidDateOfBirth, type PlayerDetails } from '@/core/domain/playerDetails';

export type MinorForm = PlayerDetails & {
  /** Has the legal authority to link the minor. */
  isGuardian: boolean;
  /** Where the picked photo lies on this phone. */
  photo: string | undefined;
};

export const emptyMinorForm: MinorForm = {
  fullName: '',
  dateOfBirth: '',
  gender: undefined,
  isGuardian: false,
  photo: undefined,
};

/** Whoever was born the day before comes of age today. */
export const getEarliestMinorDateOfBirth = (today: string) => addDays(yearsBefore(today, 18), 1);

export const isValidMinorDateOfBirth = (date: string) =>
  isValidDateOfBirth(date) && date >= getEarliestMinorDateOfBirth(todayIso());

export const minorComplaint = ({ fullName, dateOfBirth, gender, isGuardian }: MinorForm) =>
  fullName.trim() && isValidMinorDateOfBirth(dateOfBirth) && gender && isGuardian
    ? undefined
    : 'Complete all fields, choose a valid minor date of birth, and confirm legal guardian authority.';
