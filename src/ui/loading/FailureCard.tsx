import { StateCard } from './StateCard';

type FailureCardProps = {
  title: string;
  reason: string;
  onRetry?: () => void;
  retryLabel?: string;
};

/** Stands where content would be that could not be loaded. */
export const FailureCard = ({ title, reason, onRetry, retryLabel = 'Try again' }: FailureCardProps) => (
  <StateCard
    icon="alert-circle-outline"
    title={title}
    body={reason}
    actionLabel={onRetry && retryLabel}
    onAction={onRetry}
  />
);
