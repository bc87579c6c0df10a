import { FailureCard } from '@/ui/loading/FailureCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const long =
  'The academy changed its plans while this page was open. What you see may be out of date, and a payment that you start now could be refused. Load the page again.';

export const StateCardSection = ({ alert }: SectionProps) => (
  <>
    <Sample name="Nothing to show: the title begins with No or Nothing, or says not found">
      <StateCard title="No players yet" body="Players who join a plan appear here." icon="account-group-outline" />
      <StateCard
        title="Plan not found"
        body={long}
        icon="clipboard-text-search-outline"
        actionLabel="See all plans"
        actionIcon="arrow-right"
        onAction={() => alert.show('All plans.')}
      />
    </Sample>
    <Sample name="A failure, with a way on">
      <FailureCard
        title="Could not load players"
        reason="Check your connection."
        onRetry={() => alert.show('Once more.')}
      />
    </Sample>
    <Sample name="For those who are signed in">
      <SignInCard>Sign in to see your plans.</SignInCard>
    </Sample>
    <Sample name="A notice in another tone, with long texts">
      <StateCard tone="forest" title="The plans of this academy have changed since you opened them" body={long} />
    </Sample>
    <Sample name="Loading: the title chooses the skeleton">
      <StateCard title="Loading players" />
    </Sample>
  </>
);
