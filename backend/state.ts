import { randomUUID } from 'node:crypto';

import { type Clock } from './clock';
import { type AcademyRecord } from './domain/academies';
import { type ClosureRecord } from './domain/academyClosures';
import { type AccountClaimRecord } from './domain/accountClaims';
import { type AnnouncementRecord, type BannerRecord } from './domain/announcements';
import { type AttendanceMark, type SessionRecord } from './domain/attendance';
import { type CorrectionRecord } from './domain/attendanceCorrections';
import { type BatchRecord } from './domain/batches';
import { type ContactChange } from './domain/contactChanges';
import { type Device } from './domain/devices';
import { type EnrollmentRecord } from './domain/enrollments';
import { type StoredFile } from './domain/files';
import { type PayoutRecord } from './domain/finance';
import { type Login } from './domain/logins';
import { type Mail } from './domain/mails';
import { type NotificationRecord } from './domain/notifications';
import { type OwnershipInvitationRecord, type OwnershipRequestRecord } from './domain/ownershipTransfers';
import { type PasswordReset } from './domain/passwordResets';
import { type PaymentRecord } from './domain/payments';
import { type PayoutAccountRecord } from './domain/payoutAccounts';
import { type PlanRecord } from './domain/plans';
import { type Player } from './domain/players';
import { type RatingRecord } from './domain/ratings';
import { type StaffRecord } from './domain/staff';
import { type StaffInvitationRecord } from './domain/staffInvitations';
import { type SupportCaseRecord } from './domain/supportCases';
import { type TokenPair } from './domain/tokens';
import { type TournamentEntryRecord } from './domain/tournamentEntries';
import { type TournamentRegistrationRecord } from './domain/tournamentRegistrations';
import { type TournamentRecord } from './domain/tournaments';

export type State = ReturnType<typeof createState>;

/** All that the backend knows, each list in order of creation: what happened. Every sum and standing follows from it. */
export const createState = (clock: Clock) => ({
  clock,
  newId: (): string => randomUUID(),
  accessTokenSeconds: 15 * 60,

  logins: [] as Login[],
  tokens: [] as TokenPair[],
  passwordResets: [] as PasswordReset[],
  contactChanges: [] as ContactChange[],
  devices: [] as Device[],
  players: [] as Player[],
  accountClaims: [] as AccountClaimRecord[],
  academies: [] as AcademyRecord[],
  closures: [] as ClosureRecord[],
  ownershipRequests: [] as OwnershipRequestRecord[],
  ownershipInvitations: [] as OwnershipInvitationRecord[],
  staff: [] as StaffRecord[],
  /** Whom an academy has removed. */
  formerStaff: [] as StaffRecord[],
  staffInvitations: [] as StaffInvitationRecord[],
  plans: [] as PlanRecord[],
  batches: [] as BatchRecord[],
  enrollments: [] as EnrollmentRecord[],
  payments: [] as PaymentRecord[],
  payoutAccounts: [] as PayoutAccountRecord[],
  payouts: [] as PayoutRecord[],
  /** Of training, not of logins. */
  sessions: [] as SessionRecord[],
  attendance: [] as AttendanceMark[],
  attendanceCorrections: [] as CorrectionRecord[],
  ratings: [] as RatingRecord[],
  tournaments: [] as TournamentRecord[],
  tournamentRegistrations: [] as TournamentRegistrationRecord[],
  tournamentEntries: [] as TournamentEntryRecord[],
  notifications: [] as NotificationRecord[],
  announcements: [] as AnnouncementRecord[],
  banners: [] as BannerRecord[],
  supportCases: [] as SupportCaseRecord[],
  files: [] as StoredFile[],
  mails: [] as Mail[],
  /** Gets each mail, for who wants to follow its link. */
  deliver: (_mail: Mail) => {},
});

type Groups = { count: number; last: unknown; groups: Map<unknown, unknown[]> };
const indexes = new WeakMap<object, Map<PropertyKey, Groups>>();

/**
 * The items with a value that never changes, such as an id, in their order. It costs the same in a long list: what is
 * new since the last question is sorted in first, or all of them, if some have been taken out.
 */
export function itemsWith<Item, Key extends keyof Item>(items: Item[], key: Key, value: Item[Key]): Item[] {
  const known = indexes.get(items) ?? new Map<PropertyKey, Groups>();
  indexes.set(items, known);
  let index = known.get(key);
  if (!index || items.length < index.count || items[index.count - 1] !== index.last) {
    index = { count: 0, last: undefined, groups: new Map() };
    known.set(key, index);
  }
  for (const item of index.count < items.length ? items.slice(index.count) : []) {
    const group = index.groups.get(item[key]);
    if (group) group.push(item);
    else index.groups.set(item[key], [item]);
  }
  index.count = items.length;
  index.last = items.at(-1);
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- they come from this very list
  return (index.groups.get(value) ?? []) as Item[];
}

/** The record that another one refers to. */
export function recordOf<Item extends { id: string }>(items: Item[], id: string) {
  const [item] = itemsWith(items, 'id', id);
  if (!item) throw new Error(`The backend's state lacks the record ${id}.`);
  return item;
}
