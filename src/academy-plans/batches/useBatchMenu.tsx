import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useLifecycle } from '@/academy-plans/shared/useLifecycle';
import { type Batch } from '@/core/api/records/batch';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { lifecycleStepsOf } from './batchLifecycle';

const NOT_DELETABLE = 'History is linked to this batch, so it cannot be deleted.';

/** What a manager can do with a batch of the list, one thing at a time. */
export function useBatchMenu(reload: () => Promise<unknown>) {
  const router = useRouter();
  const alert = useTopAlert();
  const [menu, setMenu] = useState<{ batch: Batch; below: number }>();
  const change = useLifecycle<Batch>({
    alert,
    failure: { title: 'Could not update batch', body: 'Please try again.' },
    onChange: reload,
    reload,
  });

  const optionsOf = (batch: Batch): Option[] => {
    const { id: batchId, attendance_mode } = batch;
    const way = (icon: Option['icon'], label: string, route: Route) => ({
      icon,
      label,
      onPress: () => openRoute(router, route),
    });
    return [
      way('pencil-outline', 'Edit batch', { pathname: '/partner-batch-editor', params: { batchId } }),
      way('history', 'Attendance history', {
        pathname: '/(coach)/batches',
        params: { view: 'history', batchId, from: '/partner-batches' },
      }),
      ...(attendance_mode === 'assigned'
        ? [way('account-cog-outline', 'Manage players', { pathname: '/partner-batch-players', params: { batchId } })]
        : []),
      ...lifecycleStepsOf(batch).map((step) => ({
        icon: step.icon,
        label: step.label,
        destructive: step.isFinal,
        onPress: () => change.ask(batch, step),
      })),
    ];
  };

  return {
    open: (batch: Batch, below: number) => setMenu({ batch, below }),
    /** The batch that changes just now. Until it has, no menu opens. */
    changingId: change.changingId,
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
        {change.element}
        {alert.element}
      </>
    ),
  };
}
