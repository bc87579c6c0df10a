/*
 * Opens support cases and carries on their conversation. Once a case exists, its id is the key to
 * reading, answering, reopening or illustrating it. Methods that change a case are typed to
 * resolve to a SupportCase.
 */
import { apiRequest } from './client';
import { path } from './path';
import { type SupportCase, type SupportCaseRequest } from './records/support';
import { type ImageUpload } from './records/upload';

export const supportApi = {
  listMine: (accessToken: string) => apiRequest<SupportCase[]>('/support/cases/mine', { accessToken }),
  get: (caseId: string, accessToken: string) =>
    apiRequest<SupportCase>(path`/support/cases/${caseId}`, { accessToken }),
  create: (request: SupportCaseRequest, accessToken: string) =>
    apiRequest<SupportCase>('/support/cases', { method: 'POST', body: request, accessToken }),
  // The text travels in a field that is itself called body: 'Hello' is sent as { body: 'Hello' }.
  reply: (caseId: string, text: string, accessToken: string) =>
    apiRequest<SupportCase>(path`/support/cases/${caseId}/messages`, {
      method: 'POST',
      body: { body: text },
      accessToken,
    }),
  /** A message that says why opens a resolved ticket again. */
  reopen: (caseId: string, text: string, accessToken: string) =>
    apiRequest<SupportCase>(path`/support/cases/${caseId}/reopen`, {
      method: 'POST',
      body: { body: text },
      accessToken,
    }),
  // The picture is tied to one message, so that message must exist first. Base64 makes it about a
  // third larger than its bytes.
  uploadAttachment: (caseId: string, messageId: string, image: ImageUpload, accessToken: string) =>
    apiRequest<SupportCase>(path`/support/cases/${caseId}/messages/${messageId}/attachments`, {
      method: 'POST',
      body: image,
      accessToken,
      timeoutMs: 45_000,
    }),
};
