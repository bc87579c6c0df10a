import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type Batch } from '@/core/api/records/batch';
import { useAction } from '@/core/data/useAction';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { lifecycle, type LifecycleStep } from './batchLifecycle';

const NOT_DELETABLE = 'History is linked to this batch, so it cannot be deleted.';

/** What a manager can do with a batch of the list, one thing at a time. */
export function useBatchMenu(reload: () => Promise<unknown>) {
  const router = useRouter();
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const alert = useTopAlert();
  const [menu, setMenu] = useState<{ batch: Batch; below: number }>();
  const [asked, setAsked] = useState<{ batch: Batch; step: LifecycleStep }>();
  const [changingId, setChangingId] = useState('');

  const { run, isRunning } = useAction(
    async (batch: Batch, step: LifecycleStep) => {
      setChangingId(batch.id);
      await lifecycle[step].send(academyId, batch.id, accessToken);
      alert.show(lifecycle[step].news(batch.name));
      await reload();
    },
    { failure: 'Please try again.', onFailure: alert.showError },
  );

  const optionsOf = (batch: Batch): Option[] => {
    const { id: batchId, is_active, can_delete, attendance_mode } = batch;
    const way = (icon: Option['icon'], label: string, route: Route) => ({
      icon,
      label,
      onPress: () => openRoute(router, route),
    });
    const change = (step: LifecycleStep) => {
      const { icon, label } = lifecycle[step];
      return { icon, label, destructive: step === 'delete', onPress: () => setAsked({ batch, step }) };
    };
    return [
      way('pencil-outline', 'Edit batch', { pathname: '/partner-batch-editor', params: { batchId } }),
      way('history', 'Attendance history', {
        pathname: '/(coach)/batches',
        params: { view: 'history', batchId, from: '/partner-batches' },
      }),
      ...(attendance_mode === 'assigned'
        ? [way('account-cog-outline', 'Manage players', { pathname: '/partner-batch-players', params: { batchId } })]
        : []),
      change(is_active ? 'deactivate' : 'reactivate'),
      ...(!is_active && can_delete ? [change('delete')] : []),
    ];
  };

  const question = asked && lifecycle[asked.step];
  const confirm = () => {
    setAsked(undefined);
    if (asked) void run(asked.batch, asked.step);
  };
  return {
    open: (batch: Batch, below: number) => setMenu({ batch, below }),
    /** The batch that changes just now. Until it has, no menu opens. */
    changingId: isRunning ? changingId : undefined,
    element: (
      <>
        <OptionsMenu
          visible={menu !== undefined}
          below={menu?.below}
          closeLabel="Close batch menu"
          title={menu?.batch.name}
          options={menu ? optionsOf(menu.batch) : []}
          hint={
            menu && !menu.batch.is_active && !menu.batch.can_delete
              ? (menu.batch.delete_blocker ?? NOT_DELETABLE)
              : undefined
          }
          onClose={() => setMenu(undefined)}
        />
        <ConfirmationDialog
          visible={question !== undefined}
          title={question?.question ?? ''}
          confirmLabel={question?.confirmLabel ?? ''}
          destructive={question && 'destructive' in question}
          onConfirm={confirm}
          onCancel={() => setAsked(undefined)}
        >
          {asked && question?.explain(asked.batch.name)}
        </ConfirmationDialog>
        {alert.element}
      </>
    ),
  };
}
