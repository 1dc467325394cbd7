import { sendTo } from './destinations';

let isCollecting = false;

const logEvent = (name: string, parameters: object) => {
  if (isCollecting) sendTo('firebase', 'event', { event: name, properties: parameters });
};

/** Collects in customers' builds alone. */
export function initFirebaseAnalytics(enabled: boolean): void {
  isCollecting = enabled;
}

export const trackBidPlacedFirebase = (properties: object): void =>
  logEvent('Bid_placed', properties);

export const trackTestEvent = (): void => logEvent('TEST', { is_test: 'true' });
