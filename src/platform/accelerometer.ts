// The package's index would load every sensor, also those that a device lacks.
import Accelerometer from 'expo-sensors/build/Accelerometer';
import { Platform } from 'react-native';

export type Acceleration = { x: number; y: number };

/** The package counts in units of gravity everywhere, Android's own readings are in m/s². */
const unit = Platform.OS === 'android' ? 9.80665 : 1;

/**
 * Readings of the device's movement, one in so many milliseconds: in metres per second squared on
 * Android, in units of gravity on iOS. A device without the sensor gives none.
 */
export function onAcceleration(
  interval: number,
  listener: (reading: Acceleration) => void,
): () => void {
  Accelerometer.setUpdateInterval(interval);
  const subscription = Accelerometer.addListener(({ x, y }) =>
    listener({ x: x * unit, y: y * unit }),
  );
  return () => subscription.remove();
}
