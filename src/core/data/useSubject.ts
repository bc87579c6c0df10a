import { usePreventRemoveContext, useRoute } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { useOpening } from '@/core/navigation/useOpening';

import { giveUpEditor } from './useEditor';

type Subject<Params> = {
  /** What the screen was opened with. */
  params: Params;
  /** Another one for each subject, and each time for something new. */
  key: number;
};

/**
 * What an editor is about whose screen stays on the stack when it is opened again. Unsaved changes there are given up
 * for another subject only after the editor's own question, and not while they are saved. Something new has no id.
 *
 *     const { params, key } = useSubject(useRouteParams('/partner-batch-editor'), ({ batchId }) => batchId);
 *     return <BatchEditor key={key} {...params} />;
 */
export function useSubject<Params>(wanted: Params, idOf: (params: Params) => string | undefined): Subject<Params> {
  const { key: screen } = useRoute();
  const { preventedRoutes } = usePreventRemoveContext();
  const [subject, show] = useState<Subject<Params>>({ params: wanted, key: 0 });
  const [next, suggest] = useState<Subject<Params>>();

  useOpening(() => {
    const id = idOf(wanted);
    if (id && id === idOf(subject.params)) return;
    const opened = { params: wanted, key: subject.key + 1 };
    if (preventedRoutes[screen]?.preventRemove) suggest(opened);
    else show(opened);
  });
  useEffect(() => {
    if (next) giveUpEditor(screen, () => show(next));
  }, [screen, next]);

  return subject;
}
