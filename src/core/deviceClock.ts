/** What the start of the app needs of dates: the library behind `dates.ts` is fetched after it. */

export const nowInSeconds = (): number => Date.now() / 1000;

/** Clients travel with the app, so the device is asked for its zone anew when they come back to it. */
export const timeZone = { mayHaveChanged: false };
