import { StateCard } from '@/ui/StateCard';

import { Sample } from './Sample';

export function StateCardSection() {
  return (
    <>
      <Sample name="Nothing to show">
        <StateCard title="No players yet" body="Players who join a plan appear here." icon="account-group-outline" />
      </Sample>
      <Sample name="A failure, with a way on">
        <StateCard title="Could not load players" body="Check your connection." actionLabel="Try again" />
      </Sample>
      <Sample name="Loading">
        <StateCard title="Loading players" />
      </Sample>
    </>
  );
}
