import { type Clock } from './clock';
import { type AcademyRecord } from './domain/academies';
import { type Device } from './domain/devices';
import { type Login } from './domain/logins';
import { type Player } from './domain/players';
import { type RatingRecord } from './domain/ratings';
import { type StaffRecord } from './domain/staff';
import { type TokenPair } from './domain/tokens';

export type State = ReturnType<typeof createState>;

/** All that the backend knows, each list in order of creation. */
export const createState = (clock: Clock) => ({
  clock,
  accessTokenSeconds: 15 * 60,

  logins: [] as Login[],
  tokens: [] as TokenPair[],
  devices: [] as Device[],
  players: [] as Player[],
  academies: [] as AcademyRecord[],
  staff: [] as StaffRecord[],
  ratings: [] as RatingRecord[],
});

/** The record that another one refers to. */
export function recordOf<Item extends { id: string }>(items: Item[], id: string) {
  const item = items.find((candidate) => candidate.id === id);
  if (!item) throw new Error(`The backend's state lacks the record ${id}.`);
  return item;
}
