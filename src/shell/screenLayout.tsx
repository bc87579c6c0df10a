import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';

import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { ErrorBoundary } from '@/ui/loading/ErrorBoundary';
import { FailureCard } from '@/ui/loading/FailureCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const router = useRouter();
  // Every route has it.
  const { from } = useRouteParams('/');

  const goBack = () => {
    navigateBack(router, from, startRoute());
    // A tab stays, and the start screen is its own way back.
    onRetry();
  };

  return (
    <AppScreen>
      <ScreenHeader embedded title="SOMETHING WENT WRONG" onBack={goBack} />
      <FailureCard
        title="Could not show this screen"
        reason="Everything else works as before. Try again, or go back."
        onRetry={onRetry}
      />
    </AppScreen>
  );
}

/** Holds each screen of a navigator by itself, so that a fault in one doesn't take down the app. */
export const screenLayout = ({ children, route }: { children: ReactNode; route: { params?: object } }) => (
  <ErrorBoundary subject={route.params} renderFailure={(retry) => <FailedScreen onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);
