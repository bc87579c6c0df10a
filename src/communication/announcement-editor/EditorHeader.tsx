/*
 * Draws the title bar of the editor's screens: the academy's name from the session beneath the
 * title, a back button that leaves through `useLeave`, and the children in the right slot.
 */
import { type ReactNode } from 'react';

import { academyLabel } from '@/core/domain/academyViews';
import { useAuth } from '@/core/session/AuthProvider';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { useLeave } from './useLeave';

export function EditorHeader({ title, children }: { title: string; children?: ReactNode }) {
  const { session } = useAuth();
  return (
    <ScreenHeader
      title={title}
      subtitle={academyLabel(session?.academyName)}
      onBack={useLeave()}
      rightSlot={children}
    />
  );
}
