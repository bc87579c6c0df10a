import { FailureCard } from './FailureCard';
import { StateCard } from './StateCard';

type LoadCardProps = {
  load: { error?: string; reload: () => void };
  /** The titles of both states. The first also decides what the form is drawn like meanwhile. */
  loading: string;
  failure: string;
  retryLabel?: string;
};

/** Stands where a form will be once its values are loaded. */
export const LoadCard = ({ load: { error, reload }, loading, failure, retryLabel }: LoadCardProps) =>
  error === undefined ? (
    <StateCard title={loading} />
  ) : (
    <FailureCard title={failure} reason={error} retryLabel={retryLabel} onRetry={reload} />
  );
