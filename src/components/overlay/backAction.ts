import { BackHandler } from 'react-native';

/** Takes over the phone's back action; the newest taker gets it. Returns the end of it. */
export function onBackAction(handle: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}
