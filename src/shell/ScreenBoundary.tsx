import { useRouter } from 'expo-router';
import { Component, type ReactNode } from 'react';

import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { FailureCard } from '@/ui/loading/FailureCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

type ScreenBoundaryProps = {
  children: ReactNode;
  /** What the screen was opened with: for something else it gets another chance. */
  params: unknown;
};

/** Keeps a fault in one screen, as over a record that nobody has foreseen, from taking down the app. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidUpdate({ params }: ScreenBoundaryProps) {
    if (this.state.hasFailed && params !== this.props.params) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    return this.state.hasFailed ? <FailedScreen onRetry={this.retry} /> : this.props.children;
  }
}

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

/** Puts each screen of a navigator inside a boundary of its own. */
export const screenLayout = ({ children, route }: { children: ReactNode; route: { params?: object } }) => (
  <ScreenBoundary params={route.params}>{children}</ScreenBoundary>
);
