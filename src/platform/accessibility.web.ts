import { spoken } from './spokenAmounts';

export const isReduceMotionEnabled = async (): Promise<boolean> =>
  window.matchMedia('(prefers-reduced-motion: reduce)').matches;

// Browsers tell no page who reads it aloud, nor of the settings that only iOS has.
const never = async (): Promise<boolean> => false;
export const isScreenReaderEnabled = never;
export const useScreenReader = (): boolean => false;
export const isReduceTransparencyEnabled = never;
export const isInvertColorsEnabled = never;
export const isGrayscaleEnabled = never;
export const isBoldTextEnabled = never;

export const getFontScale = async (): Promise<number> =>
  parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;

const unseen =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

function makeRegion(role: 'alert' | 'status'): HTMLElement {
  const region = document.createElement('div');
  region.role = role;
  region.ariaLive = role === 'alert' ? 'assertive' : 'polite';
  region.ariaAtomic = 'false';
  region.style.cssText = unseen;
  return region;
}

/** What is said in a region is read out, wherever the client is. */
function sayIn(role: 'alert' | 'status') {
  let region: HTMLElement | undefined;
  return (text: string): void => {
    region ??= makeRegion(role);
    // An open alert silences the whole page around it.
    const place = [...document.querySelectorAll('dialog:modal')].at(-1) ?? document.body;
    if (region.parentElement !== place) place.append(region);
    const line = document.createElement('div');
    line.textContent = spoken(text);
    // Screen readers have to know a region before they follow it.
    setTimeout(() => region?.append(line), 100);
    setTimeout(() => line.remove(), 5000);
  };
}

export const announce = sayIn('alert');
export const announceUrgent = announce;
export const announcePolite = sayIn('status');
