import { randomUUID } from 'node:crypto';

import { type StoredFile } from '@backend/records/files';
import { type Login } from '@backend/records/logins';
import { Refusal, RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

type Sent = { file_name: string; content_type: string } & ({ image_base64: string } | { file_base64: string });

function store(state: State, sent: Sent, rights: Pick<StoredFile, 'admits' | 'signature'>) {
  const id = state.newId();
  const content = Uint8Array.from(Buffer.from('image_base64' in sent ? sent.image_base64 : sent.file_base64, 'base64'));
  if (content.length === 0) throw new Refusal(422, 'The file is empty.');
  state.files.push({ id, name: sent.file_name, type: sent.content_type, content, ...rights });
  return `/api/v1/media/${id}`;
}

/** Answers the file's address, for the record that it belongs to. */
export const keepFile = (state: State, sent: Sent, admits?: StoredFile['admits']) => store(state, sent, { admits });

const endings: Partial<Record<string, string>> = {
  'application/pdf': 'pdf',
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
};

/** Whoever is given the address may read the file, signed in or not. It tells what the file is. */
export function keepSignedFile(state: State, sent: Sent) {
  const signature = randomUUID();
  return `${store(state, sent, { signature })}.${endings[sent.content_type]}?signature=${signature}`;
}

/** Nobody gets to see a file that was deleted or replaced. */
export function discardFile(state: State, address: string | null | undefined) {
  state.files = state.files.filter(({ id }) => !address?.includes(id));
}

type Reader = { login?: Login; signature?: string };

export function fileFor(state: State, name: string, { login, signature }: Reader) {
  const file = state.files.find(({ id }) => id === name.split('.')[0]);
  if (!file) throw new Refusal(404, 'This file is no longer available.');
  if (file.admits && !login) throw new RefusedToken();
  const isRefused = login && file.admits?.(login) === false;
  if (isRefused || file.signature !== signature) throw new Refusal(403, 'This file is not for everyone.');
  return file;
}
