/** Something that a layer needs and a layer above it provides: `app` fills every port first of all. */
function port<Service>(name: string) {
  let service: Service | undefined;
  return {
    fill: (provided: Service): void => {
      service = provided;
    },
    get: (): Service => {
      if (service === undefined) throw new Error(`Nothing provides "${name}" yet`);
      return service;
    },
  };
}

type Count = { number: string | number };

/** Texts in the language of the moment, under their names in the text tables. */
export type Texts = {
  now: () => string;
  minutes_ago: (values: Count) => string;
  hours_ago: (values: Count) => string;
  days_ago: (values: Count) => string;
  weeks_ago: (values: Count) => string;
  months_ago: (values: Count) => string;
  day_string: (values: { day: number }) => string;
  days_string: (values: { days: number }) => string;
  liveAuctionInProgress: () => string;
  joinAuctionNow: () => string;
  lotsAreClosing: () => string;
  placeFinalBidsNow: () => string;
  untilLiveAuction_string: () => string;
  untilLotsBeginClosing_string: () => string;
  errorNetwork: () => string;
  errorUnknown: () => string;
  partialNetworkError: () => string;
  emailCouldNotBeSent: () => string;
  ok: () => string;
};
export const texts = port<Texts>('texts');

export type VisibleScreen = { componentId: string; componentName: string };
export const visibleScreen = port<() => VisibleScreen | undefined>('the visible screen');

/** Heights of the navigation's own bars. */
type NavigationConstants = {
  statusBarHeight: number;
  topBarHeight: number;
  bottomTabsHeight: number;
};
export const navigationConstants = port<() => Promise<NavigationConstants>>('navigation constants');

/** Colours the status bar of a screen. */
export const statusBarBackground = port<(componentId: string, color: string) => void>(
  'the status bar of a screen',
);
