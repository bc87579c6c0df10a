/*
 * Runs the seeds in an order in which each finds what it needs. The first ones get the state
 * alone, the later ones also the past, with which they register events by day and time. Once all
 * are registered, relive() plays them, and what is read is seeded on top of the result.
 */
import { type State } from '@backend/state';

import { seedAcademies } from './academies';
import { seedAccountClaims } from './accountClaims';
import { seedAnnouncements } from './announcements';
import { seedAttendance } from './attendance';
import { seedBatches } from './batches';
import { seedClosures } from './closures';
import { seedCoachProfiles } from './coachProfiles';
import { seedEnrollments } from './enrollments';
import { seedFamilies } from './families';
import { seedFinance } from './finance';
import { seedLogins } from './logins';
import { seedReading } from './notifications';
import { createPast } from './past';
import { seedPlans } from './plans';
import { seedPlayers } from './players';
import { seedRatings } from './ratings';
import { seedStaff } from './staff';
import { seedSupportCases } from './supportCases';
import { seedTournaments } from './tournaments';

/** Fills a new state: with the people and what is on offer, and then with all that has happened. */
export function seed(state: State) {
  const past = createPast(state);
  // Logins come first, because seedPlayers looks up the cast among them and then adds more.
  seedLogins(state);
  seedCoachProfiles(state);
  seedPlayers(state);
  seedFamilies(state);
  seedPlans(state);

  seedAcademies(state, past);
  seedStaff(state, past);
  seedBatches(state, past);
  seedEnrollments(state, past);
  seedAttendance(state, past);
  seedAccountClaims(state, past);
  seedRatings(state, past);
  seedTournaments(state, past);
  seedAnnouncements(state, past);
  seedSupportCases(state, past);
  seedFinance(state, past);
  seedClosures(state, past);
  // Has to follow the last seed that registers events, and to come before seedReading, which works
  // on the finished state.
  past.relive();
  seedReading(state);
}
