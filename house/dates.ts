/** How the house's interfaces write a moment. */
export const dateText = (instant: number): string => new Date(instant).toISOString();

export const optionalDate = (instant: number | undefined): string | undefined =>
  instant === undefined ? undefined : dateText(instant);

/** When the clocks of a zone show a full hour, on the day of a moment that falls on a full minute. */
export function atHour(day: number, hour: number, timeZone: string): number {
  const clock = new Intl.DateTimeFormat('en-GB', { hour: 'numeric', minute: 'numeric', timeZone });
  const [hours, minutes] = clock.format(day).split(':').map(Number) as [number, number];
  const moved = day + ((hour - hours) * 60 - minutes) * 60_000;
  // Where clocks are put forward or back in between, another look is needed.
  return moved === day ? day : atHour(moved, hour, timeZone);
}

/** A moment as the clocks of a zone show it, without telling which zone that is. */
export const localText = (instant: number, timeZone: string): string =>
  new Date(instant)
    .toLocaleString('sv', { timeZone, dateStyle: 'short', timeStyle: 'medium' })
    .replace(' ', 'T');

const aYear = 525_600;

/** How far a date is to be moved. Beyond some limit there are no dates, and no sale that goes on. */
export function readMinutes(minutes: unknown): number {
  if (typeof minutes === 'number' && Math.abs(minutes) <= aYear) return minutes;
  throw new Error('Give minutes, of a year at most');
}
