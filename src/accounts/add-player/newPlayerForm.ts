/*
 * Holds the shape of the form for a new player, its starting values and the test for whether it is
 * complete.
 */
import { isValidDateOfBirth, type PlayerDetails } from '@/core/domain/playerDetails';

export type NewPlayerForm = PlayerDetails & {
  /** Only words the button. */
  profileType: 'self' | 'child';
};

export const newPlayerForm = (fullName = ''): NewPlayerForm => ({
  fullName,
  dateOfBirth: '',
  gender: undefined,
  profileType: 'self',
});

/**
 * The name is trimmed only for this test, not in the form.
 */
export const isComplete = ({ fullName, dateOfBirth, gender }: NewPlayerForm) =>
  Boolean(fullName.trim() && isValidDateOfBirth(dateOfBirth) && gender);
