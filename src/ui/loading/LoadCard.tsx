import { FailureCard } from './FailureCard';
import { StateCard } from './StateCard';

type LoadCardProps = {
  load: { error?: string; reload: () => void };
  /** The titles of both states. The first also decides what the form is drawn like meanwhile. */
  loading: string;
  failure: string;
};

/** Stands where a form will be once its values are loaded. */
export const LoadCard = ({ load: { error, reload }, loading, failure }: LoadCardProps) =>
  error === undefined ? <StateCard title={loading} /> : <FailureCard title={failure} reason={error} onRetry={reload} />;
