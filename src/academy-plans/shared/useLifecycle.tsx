import { useState } from 'react';

import { removeOnce } from '@/core/data/removeOnce';
import { useAction } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

type Subject = { id: string; name: string };
type Send<Answer> = (academyId: string, id: string, accessToken: string) => Promise<Answer>;

/** A change of something as a whole: what a manager is asked before, and told afterwards. */
export type LifecycleStep<Changed> = {
  label: string;
  question: string;
  explain: (name: string) => string;
  confirmLabel: string;
  destructive?: boolean;
  /** Answers what has become of it, if it is still there. */
  send: Send<Changed | undefined>;
  news: (name: string) => string;
};

export const deletion =
  (remove: Send<unknown>): Send<undefined> =>
  async (...what) => {
    await removeOnce(() => remove(...what));
    return undefined;
  };

type LifecycleOptions<Changed> = {
  alert: ReturnType<typeof useTopAlert>;
  failure: { title: string; body: string };
  /** Gets what has changed; nothing when it was deleted. */
  onChange: (id: string, changed: Changed | undefined) => unknown;
  /** After a failure: a colleague may have been faster. */
  reload: () => unknown;
};

/** Lets something rest, brings it back or deletes it, once the user has agreed; one after the other. */
export function useLifecycle<Changed extends Subject>({ alert, failure, onChange, reload }: LifecycleOptions<Changed>) {
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const [changingId, setChangingId] = useState('');

  const { run, isRunning } = useAction(
    async ({ id, name }: Subject, step: LifecycleStep<Changed>) => {
      setChangingId(id);
      const changed = await step.send(academyId, id, accessToken);
      alert.show(step.news(changed?.name ?? name));
      await onChange(id, changed);
    },
    {
      failure: failure.body,
      onFailure: (body) => {
        alert.showError(failure.title, { body });
        void reload();
      },
    },
  );

  const question = useQuestion(({ subject, step }: { subject: Subject; step: LifecycleStep<Changed> }) => ({
    destructive: step.destructive,
    title: step.question,
    body: step.explain(subject.name),
    confirmLabel: step.confirmLabel,
    onConfirm: () => run(subject, step),
  }));
  return {
    ask: (subject: Subject, step: LifecycleStep<Changed>) => question.ask({ subject, step }),
    /** What changes just now. */
    changingId: isRunning ? changingId : undefined,
    element: question.element,
  };
}
