import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { type Batch } from '@/core/api/records/batch';
import { useEditor } from '@/core/data/useEditor';
import { useEntered } from '@/core/data/useFields';
import { useBackAction } from '@/core/navigation/useBackAction';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AnnouncementFields } from './AnnouncementFields';
import {
  type AnnouncementForm,
  announcementFormOf,
  asStored,
  complaintAbout,
  newAnnouncementForm,
} from './announcementForm';
import { AnnouncementPreview } from './AnnouncementPreview';
import { askAboutNews } from './askAboutNews';
import { createStoring } from './createStoring';
import { EditorHeader } from './EditorHeader';
import { PreviewButton } from './PreviewButton';
import { useLeave } from './useLeave';

type AnnouncementEditorProps = {
  academyId: string;
  accessToken: string;
  /** None for a new one. */
  draft?: Announcement;
  /** Those of the academy, which may still be on their way. */
  batches: { data?: Batch[]; error?: string; reload: () => void };
};

export function AnnouncementEditor({ academyId, accessToken, draft, batches }: AnnouncementEditorProps) {
  const leave = useLeave();
  const alert = useTopAlert();
  const [store] = useState(() => createStoring(draft));
  const [previewed, preview] = useState<AnnouncementForm>();
  const { data: known = [], error, reload } = batches;

  const editor = useEditor<
    AnnouncementForm,
    [AnnouncementDraft['status'], leave?: () => void],
    (() => void) | undefined
  >(draft ? announcementFormOf(draft) : newAnnouncementForm(), {
    check: complaintAbout,
    save: async (form, _stored, status, leaveAfterwards) => {
      const onNews = async (news: Partial<AnnouncementForm>) => {
        const wanted = await askAboutNews(news, known, status);
        if (wanted === 'theirs') put(news);
        return wanted;
      };
      await store(form, { academyId, accessToken, status, onNews });
      return leaveAfterwards;
    },
    sent: asStored,
    ask: (discard) => question.ask(discard),
    failure: 'Unable to save announcement.',
    // Whether it may be out already is not read at a glance.
    onFailure: (reason) => alert.showError(reason, { duration: 6000 }),
    onDone: (go = leave) => go(),
  });
  // After the editor's own, which would leave for the start.
  useBackAction(true, leave);
  const { fields, values, put, save, isSaving } = editor;
  /** It goes where the user was going when the question came up. */
  const question = useQuestion((leaveAsAsked: () => void) => ({
    title: 'Save draft?',
    body: 'Would you like to save this announcement as a draft? You can finish editing it later.',
    confirmLabel: 'Save as draft',
    confirmTone: 'outline',
    cancelLabel: 'Discard',
    cancelDestructive: true,
    showCloseButton: true,
    onConfirm: () => save('draft', leaveAsAsked),
    onCancel: leaveAsAsked,
  }));

  // Once: a list that loads anew, with another batch at its head, must not change who gets the announcement.
  const firstBatchId = known[0]?.id;
  const choose = useEffectEvent((batchId: string) => {
    if (!values().batchId) put({ batchId });
  });
  useEffect(() => {
    if (firstBatchId) choose(firstBatchId);
  }, [firstBatchId]);

  const isEmpty = useEntered(editor, ({ title, message }) => !title.trim() && !message.trim());

  return (
    <View style={styles.screen}>
      <AppScreen
        header={
          <EditorHeader title={draft ? 'EDIT ANNOUNCEMENT' : 'CREATE ANNOUNCEMENT'}>
            {error === undefined && <PreviewButton disabled={isEmpty} onPress={() => preview(values())} />}
          </EditorHeader>
        }
      >
        {error === undefined ? (
          <AnnouncementFields fields={fields} batches={batches.data} />
        ) : (
          <FailureCard title="Could not open announcement" reason={error} onRetry={reload} />
        )}
      </AppScreen>
      {error === undefined && (
        <ActionBar>
          <Button icon="send-outline" loading={isSaving} onPress={() => save('published')}>
            Publish announcement
          </Button>
        </ActionBar>
      )}
      <AnnouncementPreview form={previewed} batches={known} onClose={() => preview(undefined)} />
      {question.element}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
