import moment, { type Moment } from 'moment-timezone/moment-timezone';
import zoneData from './zoneData.json';

// The package alone brings the zones of 170 years into the first download.
moment.tz.load(zoneData);

/** The package asks the device for its zone once, and clients travel with the app. */
export const renewTimeZone = (): void => void moment.tz.guess(true);

export { moment, type Moment };
