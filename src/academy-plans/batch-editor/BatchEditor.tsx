import { useRouter } from 'expo-router';
import { useState } from 'react';

import { changeBatch } from '@/academy-plans/shared/changeBatch';
import { loadBatch } from '@/academy-plans/shared/loadBatch';
import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { createOnce } from '@/core/data/createOnce';
import { hasDetails } from '@/core/data/mergeDetails';
import { useEditor } from '@/core/data/useEditor';
import { useEntered } from '@/core/data/useFields';
import { useTakeUp } from '@/core/data/useTakeUp';
import { sportsMatch } from '@/core/domain/sports';
import { popRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';

import { BatchFields } from './BatchFields';
import { type BatchForm, batchFormOf, createBatchMerge, isComplete, newBatchForm, toBatchBody } from './batchForm';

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
  const [create] = useState(createOnce<BatchForm, Batch>);
  const [merge, setMerge] = useState(createBatchMerge);
  const [isCreated, setIsCreated] = useState(false);

  const change = async (newest: Batch, shown: BatchForm, form: BatchForm) => {
    const details = toBatchBody(merge(batchFormOf(newest, academySports), shown, form));
    const saved = hasDetails(newest, details) ? newest : await changeBatch(academyId, newest.id, details, accessToken);
    // What has been saved, others may change.
    setMerge(createBatchMerge);
    return saved;
  };
  const editor = useEditor(batch ? batchFormOf(batch, academySports) : newBatchForm(academySports, sportType), {
    save: async (form, shown) => {
      if (batch) {
        const newest = await loadBatch(academyId, batch.id, accessToken);
        onSave?.(await change(newest, shown, form));
        return;
      }
      await create(form, {
        list: () => operationsApi.listBatches(academyId, accessToken),
        isMade: ({ name, sport_type }, sent) => name === sent.name.trim() && sportsMatch(sport_type, sent.sport),
        create: () => operationsApi.createBatch(academyId, toBatchBody(form), accessToken),
        change: (made, sent) => change(made, sent, form),
      });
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
