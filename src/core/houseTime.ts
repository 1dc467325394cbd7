import { observable } from './stores/observable';

/** By how many milliseconds the house's clock is ahead of the device's, which may be set wrong. */
export const aheadOfDevice = observable(0);

/**
 * The time by which sales open and lots close. All that tells what the house does goes by it; how long
 * something takes on this device, and how long a token lives, is no matter of the house's clock.
 */
export const houseNow = (): number => Date.now() + aheadOfDevice.get();

/** A smaller difference may be the answer's way, and countdowns would jump. */
const tolerance = 30_000;
/** What is read later, as after a rest of the device, tells an old time. */
const longestWay = 10_000;

/** How the device's clock is set, against one that nobody sets but that may rest while the device sleeps. */
const getSetting = () => Date.now() - performance.now();
let settingThen = 0;

/** Learns from the time that the house wrote on an answer; a house that tells none changes nothing. */
export function learnHouseTime(written: string | null | undefined, askedAt: number): void {
  const now = Date.now();
  const way = now - askedAt;
  const time = Date.parse(written ?? '') + Math.round(way / 2);
  const isTold = way >= 0 && way < longestWay && Math.abs(time - houseNow()) > tolerance;
  if (!isTold) return;
  settingThen = getSetting();
  // A device that was set right is more exact than the header's whole seconds.
  aheadOfDevice.set(Math.abs(time - now) > tolerance ? time - now : 0);
}

/** A clock that has moved by just what it was wrong is set right. Not every page asks the house by itself. */
export function noticeCorrection(): void {
  const ahead = aheadOfDevice.get();
  const moved = getSetting() - settingThen;
  if (ahead !== 0 && Math.abs(moved - ahead) <= tolerance) aheadOfDevice.set(0);
}
