import { type SupportCase, type SupportCaseRequest } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';
import { timeSince } from '@/core/calendar';
import { unlessDone } from '@/core/data/unlessDone';

/** The name of the player or the academy that a ticket concerns. */
type Concerned = string | undefined;

/**
 * Makes one ticket, however often the same is sent: an attempt may have succeeded although its answer never came, and the
 * next one then goes on with the ticket that is there.
 */
export function createTicketing() {
  let begun = '';
  return async (request: SupportCaseRequest, concerned: Concerned, accessToken: string) => {
    const content = JSON.stringify(request);
    const find = () => findTicket(request, concerned, accessToken);
    const existing = begun === content ? await find() : undefined;
    begun = content;
    return existing ?? unlessDone(supportApi.create(request, accessToken), find);
  };
}

async function findTicket({ category, subject, message }: SupportCaseRequest, concerned: Concerned, token: string) {
  const isLike = (ticket: SupportCase) =>
    ticket.category === category &&
    ticket.subject === subject &&
    (ticket.player_name ?? ticket.academy_name ?? undefined) === concerned &&
    timeSince(ticket.created_at, 'hour', new Date()) < 1;
  const candidate = (await supportApi.listMine(token)).find(isLike);
  const ticket = candidate && (await supportApi.get(candidate.id, token));
  return ticket?.messages[0]?.body === message ? ticket : undefined;
}
