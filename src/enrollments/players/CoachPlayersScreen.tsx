import { type ComponentProps } from 'react';

import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyPlayers } from './AcademyPlayers';
import { PlayersHeader } from './PlayersHeader';

/** The Players tab: who has a plan at the academy, or had one. */
export function CoachPlayersScreen() {
  const { accessToken, academyId, academyOnboardingStatus = 'approved' } = useAuth().session ?? {};
  if (!accessToken || !academyId) {
    return (
      <AppScreen>
        {accessToken ? (
          <StateCard {...noAcademy} />
        ) : (
          <SignInCard title="Coach login needed">Log in to view academy players.</SignInCard>
        )}
      </AppScreen>
    );
  }
  if (academyOnboardingStatus !== 'approved') {
    return (
      <AppScreen>
        <PlayersHeader />
        <StateCard {...notApproved} />
      </AppScreen>
    );
  }
  return <AcademyPlayers key={academyId} academyId={academyId} accessToken={accessToken} />;
}

const noAcademy: ComponentProps<typeof StateCard> = {
  icon: 'office-building-outline',
  title: 'Join an academy to view players',
  body: 'Players become available after an academy links your coach account.',
  actionLabel: 'Activate invite',
  actionHref: '/staff-activate',
};
const notApproved: ComponentProps<typeof StateCard> = {
  icon: 'timer-sand',
  title: 'Players unlock after approval',
  body: 'Players will appear here after your academy is approved and their plan payments are completed.',
};
