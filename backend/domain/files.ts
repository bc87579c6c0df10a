import { type StoredFile } from '@backend/records/files';
import { type Login } from '@backend/records/logins';
import { Refusal, RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

type Sent = { file_name: string; content_type: string } & ({ image_base64: string } | { file_base64: string }) &
  Pick<StoredFile, 'academy_id'>;

const endings: Partial<Record<string, string>> = {
  'application/pdf': '.pdf',
  'image/jpeg': '.jpg',
  'image/png': '.png',
  'image/webp': '.webp',
};

/** The ending tells what the file is. */
const addressOf = ({ id, type }: StoredFile) => `/api/v1/media/${id}${endings[type] ?? ''}`;

/** Answers the file's address, for the record that it belongs to. */
export function keepFile(state: State, sent: Sent, admits?: StoredFile['admits']) {
  const content = Uint8Array.from(Buffer.from('image_base64' in sent ? sent.image_base64 : sent.file_base64, 'base64'));
  if (content.length === 0) throw new Refusal(422, 'The file is empty.');
  const { file_name: name, content_type: type, academy_id } = sent;
  const file: StoredFile = { id: state.newId(), name, type, content, admits, academy_id };
  state.files.push(file);
  return addressOf(file);
}

/** The picture of somebody else would go with the academy's next one. */
export const isUploadOf = (state: State, academyId: string, address: string) =>
  state.files.some((file) => file.academy_id === academyId && addressOf(file) === address);

/** Nobody gets to see a file that was deleted or replaced. */
export function discardFile(state: State, address: string | null | undefined) {
  state.files = state.files.filter(({ id }) => !address?.includes(id));
}

export function fileFor(state: State, name: string, login?: Login) {
  const file = state.files.find(({ id }) => id === name.split('.')[0]);
  if (!file) throw new Refusal(404, 'This file is no longer available.');
  if (file.admits && !login) throw new RefusedToken();
  if (login && file.admits?.(login) === false) throw new Refusal(403, 'This file is not for everyone.');
  return file;
}
