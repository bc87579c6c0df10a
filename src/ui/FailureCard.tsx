import { StateCard } from './StateCard';

type FailureCardProps = {
  title: string;
  reason: string;
  onRetry?: () => void;
};

/** Stands where content would be that could not be loaded. */
export const FailureCard = ({ title, reason, onRetry }: FailureCardProps) => (
  <StateCard
    icon="alert-circle-outline"
    title={title}
    body={reason}
    actionLabel={onRetry && 'Try again'}
    onAction={onRetry}
  />
);
