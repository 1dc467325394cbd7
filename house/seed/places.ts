/** The cities in which the house sells. */
export const places = {
  'New York': { timezone: 'America/New_York', currency: 'USD' },
  London: { timezone: 'Europe/London', currency: 'GBP' },
  'Hong Kong': { timezone: 'Asia/Hong_Kong', currency: 'HKD' },
  Geneva: { timezone: 'Europe/Zurich', currency: 'CHF' },
  Paris: { timezone: 'Europe/Paris', currency: 'EUR' },
  Milan: { timezone: 'Europe/Rome', currency: 'EUR' },
  Zurich: { timezone: 'Europe/Zurich', currency: 'CHF' },
  Mumbai: { timezone: 'Asia/Kolkata', currency: 'INR' },
  Dubai: { timezone: 'Asia/Dubai', currency: 'AED' },
  Doha: { timezone: 'Asia/Qatar', currency: 'QAR' },
  Singapore: { timezone: 'Asia/Singapore', currency: 'SGD' },
} as const;

export type Place = keyof typeof places;
