import { errorText } from '@/core/api/errorText';
import { type SupportCase } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';
import { unlessDone } from '@/core/data/unlessDone';
import { imageUpload } from '@/core/device/pickedImage';

import { type Photo } from './photos';

/** The message that photos belong to. */
export type SentMessage = { caseId: string; messageId: string };

/** Sends one photo after the other, whatever becomes of those before it. Answers which ones failed, and why the first did. */
export async function sendPhotos(
  message: SentMessage,
  photos: Photo[],
  accessToken: string,
  onArrival?: (ticket: SupportCase) => void,
) {
  const failed: Photo[] = [];
  let reason = '';
  for (const photo of photos) {
    try {
      const ticket = await sendPhoto(message, photo, accessToken);
      onArrival?.(ticket);
    } catch (failure) {
      failed.push({ ...photo, mayHaveArrived: true });
      reason ||= errorText(failure, 'The image could not be uploaded.');
    }
  }
  return { failed, reason };
}

async function sendPhoto({ caseId, messageId }: SentMessage, photo: Photo, accessToken: string) {
  const find = async () => {
    const ticket = await supportApi.get(caseId, accessToken);
    const message = ticket.messages.find(({ id }) => id === messageId);
    return message?.attachments?.some(({ file_name }) => file_name === photo.fileName) && ticket;
  };
  const upload = () => supportApi.uploadAttachment(caseId, messageId, imageUpload(photo), accessToken);
  return (photo.mayHaveArrived && (await find())) || unlessDone(upload(), find);
}
