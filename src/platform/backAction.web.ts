import { phone } from './simulatedPhone';

export function onBackAction(act: () => void) {
  phone.backActions.push(act);
  return () => {
    phone.backActions = phone.backActions.filter((other) => other !== act);
  };
}
