import type { FingerHold as OnPhones } from './FingerHold';

/** In browsers the button itself hears how it is held. */
export const FingerHold: typeof OnPhones = ({ children }) => children;
