import { type ReactNode, useState } from 'react';

import { enrollmentsOf } from '@/checkout/shared/playerHistory';
import { useToday } from '@/core/data/useTime';
import { useAuth } from '@/core/session/AuthProvider';
import { type AcademyPlayer, useAcademyHistory } from '@/enrollments/shared/useAcademyHistory';
import { Figures } from '@/ui/card/Figures';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { LabelText } from '@/ui/text/LabelText';

import { historyOfSport, sportsIn } from './historyRules';
import { PlanList } from './PlanList';
import { PlayerHeading } from './PlayerHeading';
import { TournamentList } from './TournamentList';

type AcademyHistoryProps = {
  header: ReactNode;
  player: AcademyPlayer;
  playerName: string;
  profileImageUrl?: string;
};

export function AcademyHistory({ header, player, playerName, profileImageUrl }: AcademyHistoryProps) {
  const { session } = useAuth();
  const today = useToday();
  const load = useAcademyHistory(player, 'Unable to load player history.');
  const { data: history, error, isLoading, reload } = load;
  const [tab, setTab] = useState<'plans' | 'tournaments'>('plans');
  /** By its key; none for all of them. */
  const [sport, setSport] = useState<string>();

  const content = () => {
    if (!history || error !== undefined) {
      return <LoadCard load={load} loading="Loading history" failure="Could not load history" />;
    }
    const sports = sportsIn(history);
    const { plans, tournaments, ...sums } = historyOfSport(history, sport, today);
    return (
      <>
        <PlayerHeading
          name={playerName}
          playerId={player.playerId}
          profileImageUrl={profileImageUrl}
          academy={session?.academyName ?? enrollmentsOf(history)[0]?.academy_name ?? 'Academy'}
        />
        {sports.length > 1 && (
          <>
            <LabelText color="muted">Sport</LabelText>
            <ChoiceRow
              choices={[{ value: undefined, label: 'All sports' }, ...sports]}
              chosen={sport}
              onChoose={setSport}
            />
          </>
        )}
        <Figures
          figures={[
            { label: 'Plans enrolled', value: sums.plansEnrolled },
            { label: 'Tournaments played', value: sums.tournamentsPlayed },
            { label: 'Sessions attended', value: sums.sessionsAttended, color: 'lime' },
          ]}
        />
        <ChoiceRow
          role="tab"
          choices={[
            // As texts, for a chip leaves out the number 0.
            { value: 'plans', label: 'Plans', note: String(plans.length) },
            { value: 'tournaments', label: 'Tournaments', note: String(tournaments.length) },
          ]}
          chosen={tab}
          onChoose={setTab}
        />
        {tab === 'plans' ? (
          <PlanList key={sport ?? 'all sports'} plans={plans} player={player} playerName={playerName} />
        ) : (
          <TournamentList tournaments={tournaments} />
        )}
      </>
    );
  };

  // A sport may be gone after a reload.
  if (history && sport !== undefined && !sportsIn(history).some(({ value }) => value === sport)) setSport(undefined);

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      {header}
      {content()}
    </AppScreen>
  );
}
