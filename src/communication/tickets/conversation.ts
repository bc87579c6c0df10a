import { type SupportMessage } from '@/core/api/records/support';

const PAUSE = 300_000;

/** Whether a message goes on where the one before it ended: of the same author, within five minutes. */
export function shouldGroupWithPrevious(message: SupportMessage, previous?: SupportMessage) {
  if (message.author_kind !== previous?.author_kind || message.author_name !== previous.author_name) return false;
  const pause = Date.parse(message.created_at) - Date.parse(previous.created_at);
  return pause >= 0 && pause <= PAUSE;
}

/** The stored picture is a WebP, whatever its name says. */
export const attachmentFileName = (name: string) => `${name.replace(/\.[^/.]+$/, '') || 'support-image'}.webp`;
