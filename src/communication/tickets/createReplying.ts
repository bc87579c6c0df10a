import { type SupportCase } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';

/**
 * Replies to the support, which opens a resolved ticket again. The same text is written once, however often it is sent: an
 * attempt may have succeeded although its answer never came.
 */
export function createReplying() {
  let begun: { caseId: string; text: string; known: string[] } | undefined;
  return async (ticket: SupportCase, text: string, accessToken: string) => {
    const { id, status, messages } = ticket;
    if (begun?.caseId === id && begun.text === text) {
      const { known } = begun;
      const current = await supportApi.get(id, accessToken);
      if (current.messages.some((message) => message.body === text && !known.includes(message.id))) {
        begun = undefined;
        return current;
      }
    } else {
      begun = { caseId: id, text, known: messages.map((message) => message.id) };
    }
    const send = status === 'resolved' ? supportApi.reopen : supportApi.reply;
    const answer = await send(id, text, accessToken);
    begun = undefined;
    return answer;
  };
}
