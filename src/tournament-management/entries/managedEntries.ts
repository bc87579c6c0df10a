/*
 * Turns raw entry and tournament records into what the screens show: groups, counts, labels with
 * tones, and a list of people. Nearly all entry rules rest on has, which looks for a part of a
 * status text, so the order of the checks decides when a text fits several. The functions keep no
 * state and change none of their input; getTournamentDisplayStatus is given the current time by
 * its caller.
 */
import { type ManageableTournament, type ManagedEntry } from '@/core/api/records/tournament';
import { titleCase } from '@/core/format';
import { lookUp } from '@/core/lookUp';
import { type PlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { type TagTone } from '@/ui/card/Tag';

/**
 * Null and undefined contain nothing. Only the text is lowered, so part has to be given in lower
 * case.
 */
const has = (text: string | null | undefined, part: string) => text?.toLowerCase().includes(part) ?? false;

export const isCancelled = ({ status }: Pick<ManagedEntry, 'status'>) => has(status, 'cancel');
/**
 * This compares the whole word where isCancelled looks for a part, so a longer status that merely
 * contains "registered" is not confirmed.
 */
const isConfirmed = ({ status }: Pick<ManagedEntry, 'status'>) => status?.toLowerCase() === 'registered';

/** What waits for somebody comes first among those that count. */
export function groupEntries(entries: ManagedEntry[]) {
  // Filtering keeps the order of the input, so within the waiting and the confirmed entries the
  // backend's order remains.
  const live = entries.filter((entry) => !isCancelled(entry));
  return {
    current: [...live.filter((entry) => !isConfirmed(entry)), ...live.filter(isConfirmed)],
    cancelled: entries.filter(isCancelled),
  };
}

/** The backend may count more than it lists. */
export function getEntryStats({ active_entry_count }: ManageableTournament, current: ManagedEntry[]) {
  const confirmed = current.filter(isConfirmed).length;
  // Pending is counted from the list alone. With a backend count of 5 and a list of 3 that has 1
  // confirmed, the result is 5 confirmed and 2 pending.
  return { confirmed: Math.max(active_entry_count, confirmed), pending: current.length - confirmed };
}

type EntryStatus = { label: string; tone: TagTone };

const paymentDue: EntryStatus = { label: 'Payment due', tone: 'warning' };

/**
 * Gives undefined for a status without wording of its own, such as pending_cash_approval, and
 * leaves the fallback to the caller. Cancelled is tested first, so it wins over whatever else the
 * status text contains.
 */
function knownStatus(entry: ManagedEntry): EntryStatus | undefined {
  if (isCancelled(entry)) return { label: 'Cancelled', tone: 'neutral' };
  if (isConfirmed(entry)) return { label: 'Confirmed', tone: 'accent' };
  if (has(entry.status, 'team_confirmation')) return { label: 'Team incomplete', tone: 'warning' };
  return has(entry.status, 'payment') ? paymentDue : undefined;
}

/** How an entry stands. */
export const getEntryStatus = (entry: ManagedEntry): EntryStatus =>
  knownStatus(entry) ?? { label: titleCase(entry.status ?? 'pending'), tone: 'accent' };

/** The same in a list, where nothing else tells of the payment. */
export const getEntryStatusLabel = (entry: ManagedEntry): EntryStatus =>
  knownStatus(entry) ?? (isPaymentPending(entry) ? paymentDue : getEntryStatus(entry));

/**
 * Reads payment_status, whereas knownStatus looks for "payment" in the entry's status; an entry
 * can fit one without the other.
 */
export const isPaymentPending = ({ payment_status }: ManagedEntry) => has(payment_status, 'pending');

export function paymentLabel(entry: ManagedEntry) {
  const { payment_status: payment } = entry;
  // A cancelled entry is voided whatever its payment says, so "refunded" does not show there.
  if (isCancelled(entry)) return 'Voided';
  if (isPaymentPending(entry)) return 'Pending';
  if (has(payment, 'paid') || has(payment, 'captured')) return 'Paid';
  // "not_required" becomes "No fee". Other texts are shown in title case, as "partially_refunded"
  // becomes "Partially Refunded", and a missing one reads "Unknown".
  return has(payment, 'not') ? 'No fee' : titleCase(payment ?? 'unknown');
}

/** Who has no record of their own is still known by name. */
export const getManagedParticipants = ({ id, participants, participant_names }: ManagedEntry) =>
  participants?.length
    ? participants
    : (participant_names ?? []).map((player_name, index) => ({
        player_id: `${id}-${index}`,
        player_name,
        profile_image_url: null,
      }));

type DisplayStatus = Pick<PlayerTournamentDisplayStatus, 'label' | 'tone'>;

/**
 * These hold whatever the dates say. A status that is not listed, such as "published", goes on to
 * the comparison with the clock.
 */
const fixedStatuses: Partial<Record<string, DisplayStatus>> = {
  draft: { label: 'Draft', tone: 'muted' },
  cancelled: { label: 'Cancelled', tone: 'danger' },
  completed: { label: 'Completed', tone: 'info' },
  closed: { label: 'Registration closed', tone: 'warning' },
};

/** Without a deadline, players may enter until the first day of play is over. */
export function getTournamentDisplayStatus(tournament: ManageableTournament, now: Date): DisplayStatus {
  const { status, registration_opens_at: opensAt, registration_closes_at: closesAt, start_date } = tournament;
  const fixed = lookUp(fixedStatuses, status);
  if (fixed) return fixed;
  // Nothing is earlier or later than a text that is no date.
  if (Date.parse(opensAt ?? '') > now.getTime()) return { label: 'Registration upcoming', tone: 'info' };
  // A start date of 2026-03-05 without a closing time gives 23:59:59 of that day in the device's
  // local time. The fallback applies only to null or undefined, not to a closing text that can't
  // be parsed.
  const deadline = Date.parse(closesAt ?? `${start_date}T23:59:59`);
  if (deadline < now.getTime()) return { label: 'Registration closed', tone: 'warning' };
  return { label: 'Registration open', tone: 'success' };
}
