import { setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio';

/** Takes over the device's sound for a live stream, also while its mute switch is on. */
export async function activateSound(): Promise<void> {
  await setAudioModeAsync({ playsInSilentMode: true });
  await setIsAudioActiveAsync(true);
}
