import { useRouter } from 'expo-router';
import { useState } from 'react';

import { changeBatch } from '@/academy-plans/shared/changeBatch';
import { loadBatch } from '@/academy-plans/shared/loadBatch';
import { operationsApi } from '@/core/api/operationsApi';
import { type Batch, type NewBatch } from '@/core/api/records/batch';
import { createOnce } from '@/core/data/createOnce';
import { useEditor } from '@/core/data/useEditor';
import { useEntered } from '@/core/data/useFields';
import { useTakeUp } from '@/core/data/useTakeUp';
import { popRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';

import { BatchFields } from './BatchFields';
import { batchFormOf, createBatchMerge, isComplete, newBatchForm, toBatchBody } from './batchForm';

export type Workplace = { academyId: string; accessToken: string; academySports: string[] };

type BatchEditorProps = Workplace & {
  /** None for a new one. */
  batch?: Batch;
  /** Of a new batch. */
  sportType?: string;
  /** Gets the batch as it is after a save. */
  onSave?: (batch: Batch) => void;
  /** Nobody knows then what has been saved. */
  onFailure?: () => void;
};

export function BatchEditor({ batch, sportType, onSave, onFailure, ...workplace }: BatchEditorProps) {
  const { academyId, accessToken, academySports } = workplace;
  const router = useRouter();
  const [create] = useState(createOnce<NewBatch, Batch>);
  const [merge, setMerge] = useState(createBatchMerge);
  const [isCreated, setIsCreated] = useState(false);

  const editor = useEditor(batch ? batchFormOf(batch, academySports) : newBatchForm(academySports, sportType), {
    save: async (form, shown) => {
      if (!batch) {
        await create(toBatchBody(form), {
          list: () => operationsApi.listBatches(academyId, accessToken),
          create: (details) => operationsApi.createBatch(academyId, details, accessToken),
          update: (id, details) => operationsApi.updateBatch(academyId, id, details, accessToken),
        });
        return;
      }
      const newest = batchFormOf(await loadBatch(academyId, batch.id, accessToken), academySports);
      const details = toBatchBody(merge(newest, shown, form));
      onSave?.(await changeBatch(academyId, batch.id, details, accessToken));
      // What has been saved, others may change.
      setMerge(createBatchMerge);
    },
    sent: toBatchBody,
    failure: 'Unable to save batch.',
    onFailure,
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
      <FormError title="Could not complete action">{error}</FormError>
      <Button disabled={!canBeSaved} loading={isSaving} loadingLabel="Saving..." onPress={save}>
        {batch ? 'Save changes' : 'Create batch'}
      </Button>
    </>
  );
}
