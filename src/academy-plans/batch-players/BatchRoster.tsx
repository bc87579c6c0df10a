import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useTakeUp } from '@/core/data/useTakeUp';
import { useToday } from '@/core/data/useTime';
import { inAnyOrder } from '@/core/domain/lists';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { Button } from '@/ui/button/Button';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { FormError } from '@/ui/form/FormError';
import { SearchField } from '@/ui/form/SearchField';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { spacing } from '@/ui/theme/theme';

import { BatchHeading } from './BatchHeading';
import { emptyRoster } from './emptyRoster';
import { loadPlayers, type Roster } from './loadRoster';
import { PlayerRow } from './PlayerRow';
import {
  isElsewhere,
  type RosterChoice,
  type RosterPlayer,
  type RosterRow,
  rosterRows,
  type RosterTab,
} from './rosterPlayers';
import { saveRoster } from './saveRoster';

type BatchRosterProps = {
  academyId: string;
  accessToken: string;
  header: ReactNode;
  roster: Roster;
  /** Gets what the backend has after a save. */
  onSave: (roster: Roster) => void;
  /** Nobody knows then what has been saved. */
  onFailure: () => void;
};

const idOf = ({ enrollmentId }: RosterPlayer) => enrollmentId;

const formOf = ({ members }: Roster): RosterChoice => ({ members, selectedIds: members.map(idOf), known: members });

const nothingToLoad = { isLoading: false, reload: async () => undefined };

export function BatchRoster({ academyId, accessToken, header, roster, onSave, onFailure }: BatchRosterProps) {
  const { batch } = roster;
  const alert = useTopAlert();
  const [tab, setTab] = useState<RosterTab>('browse');
  const [search, setSearch] = useState('');

  const isBrowsing = tab === 'browse';
  const q = useSettledText(isBrowsing ? search : '');
  const isWanted = useIsWanted();
  const players = usePagedList(loadPlayers, [academyId, batch.id, accessToken, { q }], {
    failure: 'Unable to load active players.',
    when: isWanted && isBrowsing,
  });

  const editor = useEditor(formOf(roster), {
    sent: ({ selectedIds }) => inAnyOrder(selectedIds),
    save: async (choice) => {
      const { roster: newest, hasAdded } = await saveRoster(academyId, batch, choice, accessToken);
      put(formOf(newest));
      onSave(newest);
      return hasAdded;
    },
    failure: 'Unable to save batch players.',
    onFailure,
    onDone: (hasAdded) => {
      setSearch('');
      if (hasAdded) setTab('added');
      else if (isBrowsing) void players.reload();
      alert.show('Player assignments saved', {
        body: 'The Added players tab now reflects the saved batch roster.',
      });
    },
  });
  const { fields, values, change, put, hasChanged, save, isSaving, error } = editor;
  useTakeUp(roster, editor, (newest) => put(formOf(newest)));
  const [members] = useField(fields.members);
  const [selectedIds] = useField(fields.selectedIds);
  const [known] = useField(fields.known);
  const today = useToday();

  const addPlayer = (player: RosterPlayer) => {
    const { selectedIds: ids, known: others } = values();
    const id = idOf(player);
    change({
      selectedIds: [...ids.filter((other) => other !== id), id],
      known: [...others.filter((other) => idOf(other) !== id), player],
    });
  };
  const question = useQuestion((player: RosterPlayer) => ({
    title: 'Reassign player?',
    body: `${player.playerName || 'This player'} is currently assigned to ${player.currentBatchName || 'another batch'}. Saving will move the active plan to ${batch.name || 'this batch'} while preserving plan sessions and history.`,
    confirmLabel: 'Move player',
    cancelLabel: 'Keep current batch',
    onConfirm: () => addPlayer(player),
  }));
  const togglePlayer = (row: RosterRow) => {
    if (row.isSelected) change({ selectedIds: values().selectedIds.filter((id) => id !== idOf(row)) });
    else if (isElsewhere(row, batch.id)) question.ask(row);
    else addPlayer(row);
  };

  const choose = (wanted: RosterTab) => {
    if (wanted !== tab) setSearch('');
    setTab(wanted);
  };

  return (
    <View style={styles.screen}>
      <ListScreen
        header={header}
        isPullable={false}
        load={isBrowsing ? players : nothingToLoad}
        items={rosterRows({
          tab,
          search,
          batch,
          savedIds: members.map(idOf),
          selectedIds,
          known,
          enrollments: players.items,
          today,
        })}
        keyOf={idOf}
        renderItem={(row) => <PlayerRow row={row} tab={tab} batch={batch} onToggle={togglePlayer} />}
        loading={{ title: 'Loading active players…' }}
        failure={{ title: 'Could not load players' }}
        empty={emptyRoster[tab][search.trim() ? 'searched' : 'all']}
        more={isBrowsing ? 'LOAD MORE PLAYERS' : undefined}
      >
        <BatchHeading batch={batch} />
        <ChoiceRow
          role="tab"
          choices={[
            { value: 'browse', label: 'Browse' },
            { value: 'added', label: `Added players (${batch.assigned_player_count})` },
          ]}
          chosen={tab}
          onChoose={choose}
        />
        <SearchField
          label={isBrowsing ? 'Search active players' : 'Search added players'}
          value={search}
          onChange={setSearch}
          clearLabel="Clear player search"
        />
      </ListScreen>
      <ActionBar>
        <View style={styles.actions}>
          <FormError>{error}</FormError>
          <Button
            icon="content-save-outline"
            disabled={!hasChanged}
            loading={isSaving}
            loadingLabel="SAVING…"
            onPress={save}
          >
            {hasChanged ? 'SAVE PLAYER ASSIGNMENTS' : 'NO CHANGES TO SAVE'}
          </Button>
        </View>
      </ActionBar>
      {question.element}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, actions: { gap: spacing.sm } });
