/** The time zones of the cities in which the house exhibits. */
const zones: Partial<Record<string, string>> = {
  Beijing: 'Asia/Shanghai',
  Doha: 'Asia/Qatar',
  Dubai: 'Asia/Dubai',
  Geneva: 'Europe/Zurich',
  'Hong Kong': 'Asia/Hong_Kong',
  London: 'Europe/London',
  Milan: 'Europe/Rome',
  Mumbai: 'Asia/Kolkata',
  'New York': 'America/New_York',
  Paris: 'Europe/Paris',
  Zurich: 'Europe/Zurich',
};

/** Visitors come by the clock of the place, wherever they read its opening times. */
export const zoneOfPlace = (place: string): string | undefined =>
  Object.hasOwn(zones, place) ? zones[place] : undefined;
