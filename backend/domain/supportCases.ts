/*
 * Keeps support tickets as conversations between a login and the support. The requester's
 * functions look a ticket up by its id and login together, and answer with a public view of it;
 * those for the support take the record itself and notify the requester. Both sides write through
 * one function, which decides who the author is and whether the message starts as unread. A ticket
 * can be resolved and, for a while, reopened, but nothing here leads out of closed.
 */
import { type SupportCase, type SupportCaseRequest } from '@/core/api/records/support';
import { type ImageUpload } from '@/core/api/records/upload';
import { type Login } from '@backend/records/logins';
import { type SupportCaseRecord } from '@backend/records/messages';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { keepFile } from './files';
import { notify } from './notifications';
import { ownPlayer } from './players';
import { membershipsOf } from './staff';

const DAYS_TO_REOPEN = 7;
const MOST_IMAGES = 3;
/**
 * This is 5,242,880 bytes, and an image of exactly that size is still accepted.
 */
const LARGEST_IMAGE = 5 * 1024 * 1024;

/** As who asked sees it. */
function publicCase(state: State, ticket: SupportCaseRecord): SupportCase {
  // A ticket needs at least one message before it comes here, as the time of the last one is read
  // without a check. The times of reading are reduced to has_unread and left out of the messages.
  const { id, reference, category, status, priority, subject, created_at, resolution_summary, messages } = ticket;
  const { player_id, academy_id } = ticket;
  return {
    id,
    reference,
    category,
    status,
    priority,
    subject,
    player_name: player_id ? recordOf(state.players, player_id).full_name : null,
    academy_name: academy_id ? recordOf(state.academies, academy_id).name : null,
    created_at,
    last_message_at: messages.at(-1)!.created_at,
    has_unread: messages.some(({ read_at }) => read_at === null),
    resolution_summary,
    messages: messages.map(({ read_at: _read, ...message }) => message),
  };
}

/** The newest first. */
export const supportCasesOf = (state: State, login: Login) =>
  state.supportCases
    .filter(({ login_id }) => login_id === login.id)
    .toReversed()
    .map((ticket) => publicCase(state, ticket));

function ownCase(state: State, login: Login, caseId: string) {
  const ticket = state.supportCases.find(({ id, login_id }) => id === caseId && login_id === login.id);
  if (!ticket) throw new Refusal(404, 'This support ticket is not available.');
  return ticket;
}

/** Who gets to see the whole ticket has read it. */
export function openSupportCase(state: State, login: Login, caseId: string) {
  const ticket = ownCase(state, login, caseId);
  // The first time of reading is kept. The list of tickets doesn't pass through here, so looking
  // at it leaves has_unread as it is.
  for (const message of ticket.messages) message.read_at ??= state.clock.instant();
  return publicCase(state, ticket);
}

export function createSupportCase(state: State, login: Login, { message, ...request }: SupportCaseRequest) {
  if (request.player_id) ownPlayer(state, login, request.player_id);
  // A pending staff record makes no membership, so somebody who is merely invited can't write
  // about the academy.
  const isMember = membershipsOf(state, login).some(({ academy_id }) => academy_id === request.academy_id);
  if (request.academy_id && !isMember) throw new Refusal(403, 'You don’t belong to this academy any more.');
  // The reference counts the tickets so far: the first is KS-1001, and with four in the list the
  // next is KS-1005. References stay unique only while no ticket is taken out of the list.
  const ticket: SupportCaseRecord = {
    id: state.newId(),
    reference: `KS-${1001 + state.supportCases.length}`,
    login_id: login.id,
    ...request,
    status: 'submitted',
    priority: ['safety_privacy', 'safety_fraud'].includes(request.category) ? 'high' : 'normal',
    created_at: state.clock.instant(),
    resolution_summary: null,
    resolved_at: null,
    messages: [],
  };
  state.supportCases.push(ticket);
  // The first message has to be there before publicCase reads the last one.
  write(state, ticket, message, login);
  return publicCase(state, ticket);
}

/** Without a login it is the support that writes. */
function write(state: State, ticket: SupportCaseRecord, body: string, login?: Login) {
  // One instant serves for both times, so the requester's own message is read from the moment it
  // is written. One by the support starts with null and counts as unread.
  const created_at = state.clock.instant();
  ticket.messages.push({
    id: state.newId(),
    author_kind: login ? 'requester' : 'support',
    author_name: login?.full_name ?? 'Kevrando Support',
    body,
    created_at,
    attachments: [],
    read_at: login ? created_at : null,
  });
}

export function replyToSupport(state: State, login: Login, caseId: string, body: string) {
  const ticket = ownCase(state, login, caseId);
  if (ticket.status === 'resolved') throw new Refusal(409, 'This ticket has been resolved. Reopen it to reply.');
  if (ticket.status === 'closed') throw new Refusal(409, 'This ticket is closed. Create a new support ticket.');
  // Only a ticket that waits for the requester moves on; one just submitted stays submitted.
  if (ticket.status === 'waiting_for_user') ticket.status = 'in_progress';
  write(state, ticket, body, login);
  // Replying also marks the support's earlier messages as read.
  return openSupportCase(state, login, caseId);
}

export function reopenSupportCase(state: State, login: Login, caseId: string, body: string) {
  const ticket = ownCase(state, login, caseId);
  if (ticket.status !== 'resolved') throw new Refusal(409, 'Only a resolved ticket can be reopened.');
  // Here the clock gives the instant seven days ago. A ticket resolved exactly then can still be
  // reopened, and one resolved any earlier can't.
  if (ticket.resolved_at! < state.clock.instant({ days: DAYS_TO_REOPEN })) {
    throw new Refusal(409, 'This ticket was resolved more than seven days ago. Create a new support ticket.');
  }
  // The old resolution goes, so the next one starts a new period for reopening.
  Object.assign(ticket, { status: 'in_progress', resolved_at: null, resolution_summary: null });
  write(state, ticket, body, login);
  return openSupportCase(state, login, caseId);
}

export function attachImage(state: State, login: Login, caseId: string, messageId: string, image: ImageUpload) {
  const ticket = ownCase(state, login, caseId);
  // Images go only with the requester's own messages, not with those of the support.
  const message = ticket.messages.find(({ id, author_kind }) => id === messageId && author_kind === 'requester');
  if (!message) throw new Refusal(404, 'This message is not available.');
  // With three images attached, the fourth is refused.
  if (message.attachments.length >= MOST_IMAGES) {
    throw new Refusal(409, `A message can have ${MOST_IMAGES} images at most.`);
  }
  // This is the size after decoding, since four base64 characters carry three bytes; the text
  // itself may be longer than the limit.
  if (Buffer.byteLength(image.image_base64, 'base64') > LARGEST_IMAGE) {
    throw new Refusal(413, 'Each support image must be 5MB or smaller.');
  }
  // The file is kept only after all the checks, so a refused image leaves nothing behind. The
  // condition holds for the login that the ticket belongs to.
  const url = keepFile(state, image, ({ id }) => id === ticket.login_id);
  message.attachments.push({ id: state.newId(), url, file_name: image.file_name });
  return openSupportCase(state, login, caseId);
}

function tellRequester(state: State, ticket: SupportCaseRecord, title: string, body: string) {
  notify(state, ticket.login_id, {
    notification_type: 'support_update',
    title,
    body,
    action_url: `/support-ticket?id=${ticket.id}`,
  });
}

/**
 * The keys are also the only statuses that an answer can give a ticket.
 */
const titles = { in_progress: 'Kevrando Support has answered', waiting_for_user: 'Kevrando Support needs your answer' };

export function answerSupportCase(
  state: State,
  ticket: SupportCaseRecord,
  body: string,
  status: keyof typeof titles = 'in_progress',
) {
  if (['resolved', 'closed'].includes(ticket.status)) throw new Error(`${ticket.reference} is ${ticket.status}.`);
  ticket.status = status;
  // No login is passed, so the message is the support's and unread.
  write(state, ticket, body);
  tellRequester(state, ticket, titles[status], body);
}

export function resolveSupportCase(state: State, ticket: SupportCaseRecord, summary: string) {
  // A resolved ticket may be resolved again, which replaces the summary and starts the seven days
  // anew.
  if (ticket.status === 'closed') throw new Error(`${ticket.reference} is closed.`);
  Object.assign(ticket, { status: 'resolved', resolved_at: state.clock.instant(), resolution_summary: summary });
  tellRequester(state, ticket, 'Your support ticket has been resolved', summary);
}

export function closeSupportCase(state: State, ticket: SupportCaseRecord) {
  // Any ticket can be closed, whatever its status. There is no message to quote, so the
  // notification carries the subject.
  ticket.status = 'closed';
  tellRequester(state, ticket, 'Your support ticket has been closed', ticket.subject);
}
