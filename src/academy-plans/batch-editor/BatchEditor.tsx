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
  const [isCreated, setIsCreated] = useState(false);

  const change = async (newest: Batch, shown?: BatchForm) => {
    const details = toBatchBody(mergedWith(batchFormOf(newest, academySports), shown));
    return hasDetails(newest, details) ? newest : changeBatch(academyId, newest.id, details, accessToken);
  };
  const editor = useEditor(batch ? batchFormOf(batch, academySports) : newBatchForm(academySports, sportType), {
    save: async (form) => {
      if (batch) {
        onSave?.(await change(await loadBatch(academyId, batch.id, accessToken)));
        return;
      }
      await create(form, {
        list: () => operationsApi.listBatches(academyId, accessToken),
        isMade: ({ name, sport_type }, sent) => name === sent.name.trim() && sportsMatch(sport_type, sent.sport),
        create: () => operationsApi.createBatch(academyId, toBatchBody(form), accessToken),
        change,
      });
    },
    merge: createBatchMerge,
    sent: toBatchBody,
    failure: 'Unable to save batch.',
    onFailure,
    onDone: () => {
      // With no screen to go back to, the form stays.
      if (!popRoute(router)) setIsCreated(!batch);
    },
  });
  const { fields, put, mergedWith, hasChanged, save, isSaving, error } = editor;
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
