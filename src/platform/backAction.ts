import { BackHandler } from 'react-native';

/** Takes the phone's back action, which would else close the screen. Answers how to let it go again. */
export function onBackAction(act: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    act();
    return true;
  });
  return () => subscription.remove();
}
