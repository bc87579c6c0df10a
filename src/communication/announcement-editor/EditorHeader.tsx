import { type ReactNode } from 'react';

import { useAuth } from '@/core/session/AuthProvider';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { useLeave } from './useLeave';

export function EditorHeader({ title, children }: { title: string; children?: ReactNode }) {
  const { session } = useAuth();
  return (
    <ScreenHeader
      title={title}
      subtitle={session?.academyName || 'Kevrando Academy'}
      onBack={useLeave()}
      rightSlot={children}
    />
  );
}
