import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useTakeUp } from '@/academy-plans/shared/useTakeUp';
import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { useEditor } from '@/core/data/useEditor';
import { useEntered } from '@/core/data/useFields';
import { popRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FailureCard } from '@/ui/loading/FailureCard';

import { createBatchCreation } from './batchCreation';
import { BatchFields } from './BatchFields';
import { batchFormOf, isComplete, newBatchForm, toBatchBody } from './batchForm';

export type Workplace = { academyId: string; accessToken: string; academySports: string[] };

type BatchEditorProps = Workplace & {
  /** None for a new one. */
  batch?: Batch;
  /** Of a new batch. */
  sportType?: string;
};

export function BatchEditor({ academyId, accessToken, academySports, batch, sportType }: BatchEditorProps) {
  const router = useRouter();
  const [create] = useState(createBatchCreation);
  const [isCreated, setIsCreated] = useState(false);

  const editor = useEditor(batch ? batchFormOf(batch, academySports) : newBatchForm(academySports, sportType), {
    save: (form) =>
      batch
        ? operationsApi.updateBatch(academyId, batch.id, toBatchBody(form), accessToken)
        : create(academyId, toBatchBody(form), accessToken),
    sent: toBatchBody,
    failure: 'Unable to save batch.',
    onDone: () => {
      // With no screen to go back to, the form stays.
      if (!popRoute(router)) setIsCreated(!batch);
    },
  });
  const { fields, put, hasChanged, save, isSaving, error } = editor;
  const canBeSaved = useEntered(editor, isComplete) && (batch ? hasChanged : !isCreated);

  useTakeUp(batch, editor, (newest) => newest && put(batchFormOf(newest, academySports)));

  return (
    <>
      <FormCard>
        <BatchFields fields={fields} academySports={academySports} batch={batch} />
      </FormCard>
      {error !== undefined && <FailureCard title="Could not complete action" reason={error} />}
      <Button disabled={!canBeSaved} loading={isSaving} loadingLabel="Saving..." onPress={save}>
        {batch ? 'Save changes' : 'Create batch'}
      </Button>
    </>
  );
}
