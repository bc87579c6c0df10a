import { type Batch, type BatchMembership } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { isEnrollmentEligible } from '@/core/domain/batchRelationship';
import { compareNames, containsText } from '@/core/domain/recordTexts';
import { sportsMatch } from '@/core/domain/sports';
import { type IconName } from '@/ui/text/Icon';
import { type TextProps } from '@/ui/text/Text';

/** A player with one of their plans. A batch holds plans: who has two may train in two. */
export type RosterPlayer = {
  enrollmentId: string;
  playerId: string;
  playerName: string;
  profileImageUrl?: string | null;
  planName: string;
  remainingSessions: number;
  /** Where the player trains with this plan by now. */
  currentBatchId: string | null;
  currentBatchName: string | null;
};

export const enrollmentToPlayer = (enrollment: Enrollment): RosterPlayer => ({
  enrollmentId: enrollment.id,
  playerId: enrollment.player_id,
  playerName: enrollment.player_name,
  profileImageUrl: enrollment.player_profile_image_url,
  planName: enrollment.plan_name,
  remainingSessions: enrollment.remaining_sessions,
  currentBatchId: enrollment.assigned_batch_id,
  currentBatchName: enrollment.assigned_batch_name,
});

export const rosterItemToPlayer = (member: BatchMembership, batch: Batch): RosterPlayer => ({
  enrollmentId: member.enrollment_id,
  playerId: member.player_id,
  playerName: member.player_name,
  planName: member.plan_name,
  remainingSessions: member.remaining_sessions,
  currentBatchId: batch.id,
  currentBatchName: batch.name,
});

export const isEligibleForBatchAssignment = (enrollment: Enrollment, batch: Pick<Batch, 'sport_type'>, today: string) =>
  isEnrollmentEligible(enrollment, today) &&
  (!batch.sport_type || sportsMatch(enrollment.sport_type, batch.sport_type));

/** Who is chosen of the members, as they were shown, and of the others whom the user has met. */
export type RosterChoice = { members: RosterPlayer[]; selectedIds: string[]; known: RosterPlayer[] };

const idsOf = (players: RosterPlayer[]) => new Set(players.map(({ enrollmentId }) => enrollmentId));

export function addedPlayers({ members, selectedIds, known }: RosterChoice) {
  const [shown, selected] = [idsOf(members), new Set(selectedIds)];
  return known.filter(({ enrollmentId: id }) => selected.has(id) && !shown.has(id));
}

/** A roster is saved whole: without whom the user takes out, and with whom others have changed in it meanwhile. */
export function chosenRoster(newest: RosterPlayer[], choice: RosterChoice) {
  const [shown, selected] = [idsOf(choice.members), new Set(choice.selectedIds)];
  const added = addedPlayers(choice);
  const addedIds = idsOf(added);
  const kept = newest.filter(({ enrollmentId: id }) => (selected.has(id) || !shown.has(id)) && !addedIds.has(id));
  return { added, players: [...kept, ...added] };
}

export type RosterTab = 'browse' | 'added';

/** `isSelected` is how it will be, and `isSaved` how it is. */
export type RosterRow = RosterPlayer & { isSelected: boolean; isSaved: boolean };

type RosterView = {
  tab: RosterTab;
  search: string;
  batch: Batch;
  savedIds: string[];
  selectedIds: string[];
  /** The members, and whoever has been added since: they stay in sight. */
  known: RosterPlayer[];
  enrollments: Enrollment[];
  today: string;
};

/** Who stands in the list, by name. */
export function rosterRows(view: RosterView): RosterRow[] {
  const { tab, batch, known, enrollments } = view;
  const players = new Map(
    enrollments
      .filter((enrollment) => isEligibleForBatchAssignment(enrollment, batch, view.today))
      .map((enrollment) => [enrollment.id, enrollmentToPlayer(enrollment)]),
  );
  for (const player of known) {
    const profileImageUrl = player.profileImageUrl ?? players.get(player.enrollmentId)?.profileImageUrl;
    players.set(player.enrollmentId, { ...player, profileImageUrl });
  }
  const [saved, selected] = [new Set(view.savedIds), new Set(view.selectedIds)];
  return [...players.values()]
    .filter(({ playerName, planName }) => containsText([playerName, planName], view.search))
    .map((player) => ({
      ...player,
      isSelected: selected.has(player.enrollmentId),
      isSaved: saved.has(player.enrollmentId),
    }))
    .filter(({ isSaved }) => isSaved === (tab === 'added'))
    .sort((one, other) => compareNames(one.playerName, other.playerName));
}

export const isElsewhere = ({ currentBatchId }: RosterPlayer, batchId: string) =>
  Boolean(currentBatchId) && currentBatchId !== batchId;

type Assignment = { label: string; icon: IconName; color: NonNullable<TextProps['color']> };

/** Where a player trains, and where once the roster is saved. */
export function assignmentOf(row: RosterRow, batchId: string): Assignment {
  const { isSelected, isSaved, currentBatchId, currentBatchName } = row;
  if (isSelected) {
    if (currentBatchId === batchId) {
      return { label: 'Currently in this batch', icon: 'check-circle-outline', color: isSaved ? 'textSoft' : 'lime' };
    }
    return currentBatchId
      ? { label: `Will move from ${currentBatchName ?? 'another batch'}`, icon: 'swap-horizontal', color: 'warning' }
      : { label: 'Will be added to this batch', icon: 'plus-circle-outline', color: 'lime' };
  }
  if (isSaved && currentBatchId === batchId) {
    return { label: 'Will be removed from this batch', icon: 'minus-circle-outline', color: 'danger' };
  }
  return currentBatchId
    ? { label: `Current batch: ${currentBatchName ?? 'another one'}`, icon: 'link-variant', color: 'muted' }
    : { label: 'Not currently assigned', icon: 'minus-circle-outline', color: 'muted' };
}
