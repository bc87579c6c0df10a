import { usePreventRemoveContext, useRoute } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { useOpening } from '@/core/navigation/useOpening';

import { askToDiscard } from './useEditor';

type Subject = {
  /** None for something new. */
  id: string | undefined;
  /** Another one for each subject, and each time for something new. */
  key: number;
};

/**
 * What an editor is about whose screen stays on the stack when it is opened again. Unsaved changes there are given up
 * for another subject only after a question, as they are when the user leaves.
 *
 *     const { id, key } = useSubject(batchId);
 *     return <BatchEditor key={key} batchId={id} />;
 */
export function useSubject(wantedId: string | undefined) {
  const { key: screen } = useRoute();
  const { preventedRoutes } = usePreventRemoveContext();
  const [subject, show] = useState<Subject>({ id: wantedId, key: 0 });
  const [next, suggest] = useState<Subject>();

  useOpening(() => {
    if (wantedId && wantedId === subject.id) return;
    const opened = { id: wantedId, key: subject.key + 1 };
    if (preventedRoutes[screen]?.preventRemove) suggest(opened);
    else show(opened);
  });
  useEffect(() => {
    if (next) askToDiscard(() => show(next));
  }, [next]);

  return subject;
}
