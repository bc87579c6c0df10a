import { type Login } from './logins';

export type StoredFile = {
  id: string;
  name: string;
  /** Its media type. */
  type: string;
  content: Uint8Array<ArrayBuffer>;
  /** Who may read it; everyone where nothing is given. */
  admits?: (login: Login) => boolean;
  /** Which academy has uploaded it for its profile. */
  academy_id?: string;
};
