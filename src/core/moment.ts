import moment, { type Moment } from 'moment-timezone/moment-timezone';
import zoneData from './zoneData.json';

// The package alone brings the zones of 170 years into the download.
moment.tz.load(zoneData);

export { moment, type Moment };
