import { useState } from 'react';
import { View } from 'react-native';

import { FailureCard } from '@/ui/loading/FailureCard';
import { useReveal } from '@/ui/screen/RevealingScrollView';

/** What went wrong while a record shows, until that is dismissed. */
export function ActionUnavailable({ reason }: { reason: string }) {
  const place = useReveal(reason);
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed) return null;
  return (
    <View ref={place}>
      <FailureCard
        title="Action unavailable"
        reason={reason}
        retryLabel="Dismiss"
        retryIcon="close"
        onRetry={() => setIsDismissed(true)}
      />
    </View>
  );
}
