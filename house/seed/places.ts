/** The cities in which the house sells. */
export const places = {
  'New York': { timezone: 'America/New_York', currency: 'USD', address: '1 Gantry Square' },
  London: { timezone: 'Europe/London', currency: 'GBP', address: '8 Sallow Street' },
  'Hong Kong': { timezone: 'Asia/Hong_Kong', currency: 'HKD', address: 'Lantern Hall, Level 5' },
  Geneva: { timezone: 'Europe/Zurich', currency: 'CHF', address: 'Quai des Tilleuls 2' },
  Paris: { timezone: 'Europe/Paris', currency: 'EUR', address: '14, rue des Mesures' },
  Milan: { timezone: 'Europe/Rome', currency: 'EUR', address: 'Via delle Campane 9' },
  Zurich: { timezone: 'Europe/Zurich', currency: 'CHF', address: 'Am Lindenhang 3' },
  Mumbai: { timezone: 'Asia/Kolkata', currency: 'INR', address: 'The Ropewalk, Harbour Road' },
  Dubai: { timezone: 'Asia/Dubai', currency: 'AED', address: 'Gate Pavilion 4' },
  Doha: { timezone: 'Asia/Qatar', currency: 'QAR', address: 'Dhow Quay, Building 2' },
  Singapore: { timezone: 'Asia/Singapore', currency: 'SGD', address: '21 Nutmeg Rise' },
} as const;

export type Place = keyof typeof places;
