import { useState } from 'react';

import { ApiError } from '@/core/api/client';
import { type SupportCase } from '@/core/api/records/support';
import { useEditor } from '@/core/data/useEditor';

import { createReplying } from './createReplying';
import { type ChangePhotos, type Photo } from './photos';
import { usePhotoSending } from './usePhotoSending';

type Reply = { text: string; photos: Photo[] };
const nothing: Reply = { text: '', photos: [] };

type ReplyOptions = {
  ticket?: SupportCase | null;
  accessToken: string;
  /** The ticket as it stands after each step. */
  onAnswer: (ticket: SupportCase) => void;
  /** The ticket may have changed meanwhile. */
  onRefusal: () => void;
};

/** What the user writes to the support. Its photos follow once the text is there. */
export function useReply({ ticket, accessToken, onAnswer, onRefusal }: ReplyOptions) {
  const [reply] = useState(createReplying);
  const sending = usePhotoSending({ accessToken, success: 'Your reply was sent', onArrival: onAnswer });

  const editor = useEditor<Reply, [], void>(nothing, {
    save: async ({ text, photos }) => {
      const answer = await reply(ticket!, text.trim(), accessToken).catch((failure) => {
        if (failure instanceof ApiError && failure.status === 409) onRefusal();
        throw failure;
      });
      onAnswer(answer);
      editor.put(nothing);
      const message = answer.messages.findLast(({ author_kind }) => author_kind === 'requester');
      if (message && photos.length > 0) sending.send({ caseId: answer.id, messageId: message.id }, photos);
    },
    failure: 'Unable to send your reply.',
  });
  const { fields, hasChanged, save, isSaving } = editor;

  const changeDraft: ChangePhotos = (change) => fields.photos.write(change(fields.photos.read()));
  /** The text has arrived, and its photos haven't. */
  const isStuck = sending.isStuck;
  return {
    editor,
    hasChanged,
    isStuck,
    isBusy: isSaving || sending.isRunning,
    error: editor.error ?? sending.error,
    /** Those that have been sent or are on their way, else those of the text that is being written. */
    sentPhotos: sending.photos,
    onChangePhotos: isStuck ? sending.change : changeDraft,
    send: isStuck ? sending.retry : () => void save(),
  };
}
