import { BackHandler } from 'react-native';

/**
 * Takes the phone's back action, which would else close the screen; whoever asked last comes first. `act` may answer
 * false and leave it to the others. Answers how to let it go again.
 */
export function onBackAction(act: () => boolean | void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => act() !== false);
  return () => subscription.remove();
}
