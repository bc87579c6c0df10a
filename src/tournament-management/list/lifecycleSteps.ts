import {
  type ManageableTournament,
  type TournamentCancelResult,
  type TournamentStatus,
} from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { removeOnce } from '@/core/data/removeOnce';
import { unlessDone } from '@/core/data/unlessDone';
import { countText, formatPrice } from '@/core/format';
import { type Option } from '@/ui/overlay/OptionsMenu';

/** What has become of a tournament, if it is still there, and what its manager hears of it. */
type Outcome = { tournament?: ManageableTournament; news: string };

/** A change of a tournament that its manager is asked about first. */
export type LifecycleStep = Pick<Option, 'icon' | 'label' | 'destructive'> & {
  question: string;
  explain: (tournament: ManageableTournament) => string;
  confirmLabel: string;
  runningLabel: string;
  failure: string;
  /** Nobody has entered the tournament, so that all of it may still be edited. */
  isBeforeEntries?: boolean;
  /** The players are told why. */
  wantsReason?: boolean;
  send: (tournamentId: string, accessToken: string, reason: string) => Promise<Outcome>;
};

/** Fails only when the tournament doesn't stand as wanted afterwards. */
const unlessStanding = (
  wanted: TournamentStatus,
  id: string,
  accessToken: string,
  change: Promise<TournamentCancelResult>,
) =>
  unlessDone(change, async () => {
    const tournament = await tournamentApi.getManageable(id, accessToken);
    return tournament.status === wanted ? { tournament, refunded_amount_minor: 0 } : undefined;
  });

const deletion: LifecycleStep = {
  icon: 'trash-can-outline',
  label: 'DELETE',
  destructive: true,
  question: 'Delete draft?',
  explain: ({ name }) => `${name} will be permanently deleted. This cannot be undone.`,
  confirmLabel: 'Delete draft',
  runningLabel: 'Deleting...',
  failure: 'Unable to delete this draft.',
  isBeforeEntries: true,
  send: async (id, accessToken) => {
    await removeOnce(() => tournamentApi.deleteDraft(id, accessToken));
    return { news: 'Tournament draft deleted.' };
  },
};

const unpublishing: LifecycleStep = {
  icon: 'archive-arrow-down-outline',
  label: 'UNPUBLISH',
  question: 'Unpublish tournament?',
  explain: ({ name }) =>
    `${name} will return to drafts and disappear from public tournament listings. You can publish it again later.`,
  confirmLabel: 'Unpublish',
  runningLabel: 'Unpublishing...',
  failure: 'Unable to unpublish tournament.',
  isBeforeEntries: true,
  send: async (id, accessToken) => {
    const unpublished = tournamentApi.unpublish(id, accessToken);
    const { tournament } = await unlessStanding(
      'draft',
      id,
      accessToken,
      unpublished.then((draft) => ({ tournament: draft, refunded_amount_minor: 0 })),
    );
    return { tournament, news: 'Tournament moved back to draft.' };
  },
};

const cancellation: LifecycleStep = {
  icon: 'calendar-remove-outline',
  label: 'CANCEL',
  destructive: true,
  question: 'Cancel tournament?',
  explain: buildCancellationImpactText,
  confirmLabel: 'Cancel tournament',
  runningLabel: 'Cancelling...',
  failure: 'Unable to cancel tournament.',
  wantsReason: true,
  send: async (id, accessToken, reason) => {
    const { tournament, refunded_amount_minor: refunded } = await unlessStanding(
      'cancelled',
      id,
      accessToken,
      tournamentApi.cancel(id, reason, accessToken),
    );
    const refunds = refunded > 0 ? ` Refunds: ${formatPrice(refunded, tournament.currency_code)}.` : '';
    return { tournament, news: `Tournament cancelled.${refunds}` };
  },
};

/** The one way to take a tournament back. Nothing is left to do with one that is over. A count that is missing isn't 0. */
export function lifecycleStepOf(tournament: ManageableTournament) {
  const { status, active_entry_count, captured_payment_count, pending_payment_count } = tournament;
  if (status === 'draft') return deletion;
  if (status !== 'published' && status !== 'closed') return undefined;
  const isEmpty = [active_entry_count, captured_payment_count, pending_payment_count].every((count) => count === 0);
  return status === 'published' && isEmpty ? unpublishing : cancellation;
}

export function buildCancellationImpactText(
  tournament: Pick<
    ManageableTournament,
    | 'active_entry_count'
    | 'pending_payment_count'
    | 'refundable_amount_minor'
    | 'registration_fee_minor'
    | 'currency_code'
  >,
) {
  const { active_entry_count: entries, pending_payment_count: pending, refundable_amount_minor: paid } = tournament;
  return [
    `This will cancel ${entries} active ${entries === 1 ? 'entry' : 'entries'}.`,
    // Teams that form for a free tournament count as pending too.
    pending > 0 &&
      tournament.registration_fee_minor !== 0 &&
      `${countText(pending, 'pending payment')} will be voided.`,
    paid > 0 && `${formatPrice(paid, tournament.currency_code)} will be refunded.`,
    'Players will be notified with your reason.',
  ]
    .filter(Boolean)
    .join(' ');
}
