import { StateCard } from '@/ui/loading/StateCard';
import { useAnnouncement } from '@/ui/text/useAnnouncement';

import { type Outcome, outcomeText } from './adjustment';

/** Takes the place of all else, so that nothing can be confirmed again. */
export function OutcomeCard({ outcome, onDone }: { outcome: Outcome; onDone: () => void }) {
  const title = 'Validity updated';
  const text = outcomeText(outcome);
  useAnnouncement(`${title}. ${text}`);
  return (
    <StateCard
      icon="check-circle-outline"
      title={title}
      body={text}
      actionLabel="Done"
      actionIcon="check"
      onAction={onDone}
    />
  );
}
