import { View } from 'react-native';

import { type IconName } from '@/ui/text/Icon';
import { useAnnouncement } from '@/ui/text/useAnnouncement';

import { StateCard } from './StateCard';

type FailureCardProps = {
  title: string;
  reason: string;
  onRetry?: () => void;
  retryLabel?: string;
  retryIcon?: IconName;
};

/** Stands where content would be that could not be loaded. */
export function FailureCard({ title, reason, onRetry, retryLabel = 'Try again', retryIcon }: FailureCardProps) {
  useAnnouncement(`${title}. ${reason}`);
  return (
    <View role="alert">
      <StateCard
        icon="alert-circle-outline"
        title={title}
        body={reason}
        actionLabel={onRetry && retryLabel}
        actionIcon={retryIcon}
        onAction={onRetry}
      />
    </View>
  );
}
