import type { ValueOf } from '@/core/enumeration';
import { MakeStore } from '@/core/stores/makeStore';
import { dismissModal } from './commands';
import { isBrightSpotAuctionURL, isTarnelURL } from './siteAddresses';

/** What follows when a web-view modal has closed: nothing, or the screen of the link pressed in it. */
export const dismissalType = { nothing: 0, openNatively: 1 } as const;
export type DismissalType = ValueOf<typeof dismissalType>;

type WebViewInteraction = {
  navigatedUrl?: string;
  modalComponentId?: string;
  modalDismissalType: DismissalType;
  /** The address that started the app. */
  initialUrl?: string;
};

const initialState: WebViewInteraction = { modalDismissalType: dismissalType.nothing };
const store = MakeStore({ initialState });

const change = (part: Partial<WebViewInteraction>) =>
  store.update({ ...store.getState(), ...part });

export const getNavigatedUrl = () => store.getState().navigatedUrl;
export const getModalComponentId = () => store.getState().modalComponentId;
export const getDismissalType = () => store.getState().modalDismissalType;
export const getInitialUrl = () => store.getState().initialUrl;

export const setInitialUrl = (initialUrl: string) => change({ initialUrl });
export const clearStore = () => store.update(initialState);

/** Remembers a link that was followed in a web-view modal; one that the app has a screen for closes it. */
export function onWebViewInteraction(
  url: string,
  modalComponentId: string,
  type: DismissalType,
): void {
  change({ navigatedUrl: url, modalComponentId });
  if (!isTarnelURL(url) && !isBrightSpotAuctionURL(url)) return;
  change({ modalDismissalType: type });
  void dismissModal(modalComponentId);
}
