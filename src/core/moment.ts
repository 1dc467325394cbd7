import moment, { type Moment } from 'moment-timezone/moment-timezone';
import { onAppStateChange } from '@/platform/appState';
import zoneData from './zoneData.json';

// The package alone brings the zones of 170 years into the first download.
moment.tz.load(zoneData);

// It asks the device for its zone once, and clients travel with the app.
onAppStateChange((state) => {
  if (state === 'active') moment.tz.guess(true);
});

export { moment, type Moment };
