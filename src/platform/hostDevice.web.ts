/** Browsers tell little of what they run on. */
export const hardware = {
  model: '',
  modelId: '',
  systemName: navigator.platform,
  systemVersion: '',
  isEmulator: false,
};

/** Counts a window whose shorter side has the room of a small tablet as one. */
export const isTablet: boolean = Math.min(window.innerWidth, window.innerHeight) >= 600;

export const typesOnScreen: boolean = window.matchMedia('(pointer: coarse)').matches;

export const hasNotch: boolean = false;

/**
 * The house serves the page itself, unless a development server stands between them. The address that
 * a build names for phones (`EXPO_PUBLIC_HOUSE_ORIGIN`) would be another site to the page.
 */
export const houseOrigin = (): string => window.location.origin;
