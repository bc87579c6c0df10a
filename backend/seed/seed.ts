import { type State } from '@backend/state';

import { seedAcademies } from './academies';
import { seedCoachProfiles } from './coachProfiles';
import { seedLogins } from './logins';
import { seedPlayers } from './players';
import { seedRatings } from './ratings';
import { seedStaff } from './staff';

/** Fills a new state, a line a domain; each finds what the ones before it have made. */
export function seed(state: State) {
  seedLogins(state);
  seedCoachProfiles(state);
  seedPlayers(state);
  seedAcademies(state);
  seedStaff(state);
  seedRatings(state);
}
