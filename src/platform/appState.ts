import { AppState } from 'react-native';

export type AppStateText = 'active' | 'background' | 'inactive';

// Other texts ("unknown", "extension") only occur before the app is really in front or behind.
const known = (state: string): AppStateText =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const getAppState = (): AppStateText => known(AppState.currentState);

export function onAppStateChange(listener: (state: AppStateText) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
  return () => subscription.remove();
}
