import { batchId } from '@backend/seed/batches';
import { planId } from '@backend/seed/plans';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = (state) => {
  const { name } = recordOf(state.plans, planId('monsoon', 'Weekend 8'));
  const { id, name: batch } = recordOf(state.batches, batchId('monsoon', 'Under 12, evening'));
  return {
    owner: [
      '/plans',
      `/plans > Edit and preview ${name}`,
      `/plans > Edit and preview ${name} > Edit Plan`,
      '/partner-batches',
      `/partner-batches > Manage ${batch}`,
      '/partner-batches > Inactive',
      '/partner-batch-editor',
      '/partner-batch-editor > Select session time > Starts',
      `/partner-batch-editor?batchId=${id}`,
      `/partner-batch-players?batchId=${id}`,
      `/partner-batch-players?batchId=${batchId('monsoon', 'Sunday match')}`,
    ],
    coach: ['/plans', `/plans > Preview ${name}`, '/partner-batches'],
  };
};
