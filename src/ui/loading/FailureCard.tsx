import { View } from 'react-native';

import { useAnnouncement } from '@/ui/text/useAnnouncement';

import { StateCard } from './StateCard';

type FailureCardProps = {
  title: string;
  reason: string;
  onRetry?: () => void;
  retryLabel?: string;
};

/** Stands where content would be that could not be loaded. */
export function FailureCard({ title, reason, onRetry, retryLabel = 'Try again' }: FailureCardProps) {
  useAnnouncement(`${title}. ${reason}`);
  return (
    <View role="alert">
      <StateCard
        icon="alert-circle-outline"
        title={title}
        body={reason}
        actionLabel={onRetry && retryLabel}
        onAction={onRetry}
      />
    </View>
  );
}
