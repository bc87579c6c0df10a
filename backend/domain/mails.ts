import { type AppVariant } from '@/core/buildConfig';
import { type State } from '@backend/state';

/** A link that opens a screen of an edition. */
export type Mail = { to: string; edition: AppVariant; path: string };

/** There is no mail here: whoever runs the backend reads it instead. */
export function sendMail(state: State, mail: Mail) {
  state.mails.push(mail);
  state.deliver(mail);
}
