import { type ReactNode } from 'react';

import { Notice } from '@/ui/form/Notice';

import { ErrorBoundary } from './ErrorBoundary';

type PieceBoundaryProps = {
  children: ReactNode;
  /** Such as "section". */
  piece?: string;
};

/** Around one of many: where it can't be drawn, the others stay, and nobody takes it for absent. */
export const PieceBoundary = ({ piece = 'entry', children }: PieceBoundaryProps) => (
  <ErrorBoundary
    subject={children}
    renderFailure={() => (
      <Notice tone="warning" icon="alert-circle-outline">
        {`This ${piece} can’t be shown.`}
      </Notice>
    )}
  >
    {children}
  </ErrorBoundary>
);
