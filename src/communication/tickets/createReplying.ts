import { type SupportCase } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';
import { unlessDone } from '@/core/data/unlessDone';

/**
 * Replies to the support, which opens a resolved ticket again. The same text is written once, however often it is sent: an
 * attempt may have succeeded although its answer never came.
 */
export function createReplying() {
  let begun: { caseId: string; text: string; known: string[] } | undefined;
  return async (ticket: SupportCase, text: string, accessToken: string) => {
    const { id, status, messages } = ticket;
    const isAgain = begun?.caseId === id && begun.text === text;
    const known = isAgain ? begun!.known : messages.map((message) => message.id);
    begun = { caseId: id, text, known };
    const find = async () => {
      const current = await supportApi.get(id, accessToken);
      return current.messages.some((message) => message.body === text && !known.includes(message.id)) && current;
    };
    const send = status === 'resolved' ? supportApi.reopen : supportApi.reply;
    const answer = (isAgain && (await find())) || (await unlessDone(send(id, text, accessToken), find));
    begun = undefined;
    return answer;
  };
}
