/*
 * Adds back actions to the simulated phone's list; the answered function removes them.
 */
import { phone } from './simulatedPhone';

export function onBackAction(act: () => boolean | void) {
  phone.backActions.push(act);
  return () => {
    phone.backActions = phone.backActions.filter((other) => other !== act);
  };
}
