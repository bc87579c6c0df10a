import { randomUUID } from 'node:crypto';

import { type Clock } from './clock';
import {
  type AcademyRecord,
  type ClosureRecord,
  type OwnershipInvitationRecord,
  type OwnershipRequestRecord,
  type RatingRecord,
} from './records/academies';
import { type StoredFile } from './records/files';
import { type ContactChange, type Device, type Login, type PasswordReset, type TokenPair } from './records/logins';
import {
  type AnnouncementRecord,
  type BannerRecord,
  type Mail,
  type NotificationRecord,
  type SupportCaseRecord,
} from './records/messages';
import { type PaymentRecord, type PayoutAccountRecord, type PayoutRecord } from './records/payments';
import { type AccountClaimRecord, type Player } from './records/players';
import { type StaffInvitationRecord, type StaffRecord } from './records/staff';
import {
  type TournamentEntryRecord,
  type TournamentRecord,
  type TournamentRegistrationRecord,
} from './records/tournaments';
import {
  type AttendanceMark,
  type BatchRecord,
  type CorrectionRecord,
  type EnrollmentRecord,
  type PlanRecord,
  type SessionRecord,
} from './records/training';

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
