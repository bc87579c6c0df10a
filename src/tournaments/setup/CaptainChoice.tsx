import { useState } from 'react';

import { type PlayerProfile } from '@/core/api/records/player';
import { titleCase } from '@/core/format';
import { TextButton } from '@/ui/button/TextButton';
import { ChoiceRow } from '@/ui/form/ChoiceRow';

import { PlayerCard } from './PlayerCard';

type CaptainChoiceProps = {
  captain: PlayerProfile;
  /** The login's players. */
  profiles: PlayerProfile[];
  disabled: boolean;
  onChoose: (playerId: string) => void;
};

/** Who enters, or leads the team, and the login's other players, who could. */
export function CaptainChoice({ captain, profiles, disabled, onChoose }: CaptainChoiceProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  const hasChoice = profiles.length > 1;
  return (
    <>
      <PlayerCard
        isCaptain
        player={captain}
        line={`${captain.gender ? titleCase(captain.gender) : 'Player'} Division A • NTRP\u00A04.5`}
        badge={{ label: 'CAPTAIN', tone: 'accent' }}
      >
        {hasChoice && (
          <TextButton disabled={disabled} onPress={() => setIsChoosing(!isChoosing)}>
            {isChoosing ? 'DONE' : 'CHANGE'}
          </TextButton>
        )}
      </PlayerCard>
      {isChoosing && hasChoice && (
        <ChoiceRow
          disabled={disabled}
          choices={profiles.map(({ id, full_name }) => ({ value: id, label: full_name }))}
          chosen={captain.id}
          onChoose={onChoose}
        />
      )}
    </>
  );
}
