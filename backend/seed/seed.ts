import { type State } from '@backend/state';

import { seedAcademies } from './academies';
import { seedAnnouncements } from './announcements';
import { seedBatches } from './batches';
import { seedCoachProfiles } from './coachProfiles';
import { seedEnrollments } from './enrollments';
import { seedLogins } from './logins';
import { seedNotifications } from './notifications';
import { seedPlans } from './plans';
import { seedPlayers } from './players';
import { seedRatings } from './ratings';
import { seedStaff } from './staff';
import { seedTournaments } from './tournaments';

/** Fills a new state, a line a domain; each finds what the ones before it have made. */
export function seed(state: State) {
  seedLogins(state);
  seedCoachProfiles(state);
  seedPlayers(state);
  seedAcademies(state);
  seedStaff(state);
  seedPlans(state);
  seedBatches(state);
  seedEnrollments(state);
  seedRatings(state);
  seedTournaments(state);
  seedAnnouncements(state);
  seedNotifications(state);
}
