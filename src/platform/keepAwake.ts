import * as KeepAwake from 'expo-keep-awake';

/** Keeps the screen lit for as long as the component is shown. */
export const useKeepAwake = (): void =>
  KeepAwake.useKeepAwake(undefined, { suppressDeactivateWarnings: true });
