import { BackHandler } from 'react-native';
import { goBack } from './backChain';

/**
 * Leads the device's own back button into the chain. The system asks the newest listener first,
 * so this must be called after every library that listens too.
 */
export function listenToBackButton(): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
