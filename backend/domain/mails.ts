import { type Mail } from '@backend/records/messages';
import { type State } from '@backend/state';

/** There is no mail here: whoever runs the backend reads it instead. */
export function sendMail(state: State, mail: Mail) {
  state.mails.push(mail);
  state.deliver(mail);
}
