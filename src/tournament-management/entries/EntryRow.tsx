/*
 * Shows one entry as a pressable card in the tournament's list and hands the whole entry back
 * through onPress. Colours, opacity and the tag follow from the entry's status, so a cancelled
 * entry looks faded but can still be opened.
 */
import { type ManagedEntry } from '@/core/api/records/tournament';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';

import { getEntryStatusLabel, isCancelled } from './managedEntries';

type EntryRowProps = { entry: ManagedEntry; onPress: (entry: ManagedEntry) => void };

export function EntryRow({ entry, onPress }: EntryRowProps) {
  const { display_name: name, entry_type, participant_count } = entry;
  // The list wording puts an unpaid entry under "Payment due" where no better known status
  // applies, because the row has no separate payment figure as the entry's own screen does.
  const { label, tone } = getEntryStatusLabel(entry);
  const isTeam = entry_type === 'team';
  const isOver = isCancelled(entry);
  return (
    <PressableCard
      tone={isOver ? 'forest' : undefined}
      style={isOver && { opacity: 0.76 }}
      aria-label={`View ${name} entry`}
      onPress={() => onPress(entry)}
    >
      <ItemRow
        lead={
          <IconTile icon={isTeam ? 'account-group-outline' : 'account-outline'} color={isOver ? 'muted' : undefined} />
        }
        title={name}
        titleColor={isOver ? 'textSoft' : undefined}
        subtitle={isTeam ? `${participant_count} players` : 'Individual entry'}
        note={<Tag tone={tone}>{label}</Tag>}
      />
    </PressableCard>
  );
}
