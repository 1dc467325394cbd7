import type { Auction } from '@/api/auction';
import type { StyleProp, ViewStyle } from 'react-native';
import type { DismissalType } from './webViewStore';

export type WebViewArguments = {
  url: string;
  /** Sent with the request for the first page. */
  headers?: Record<string, string>;
  /** Runs in every page. */
  injectedJS?: string;
  extraStyle?: StyleProp<ViewStyle>;
  onMessage?: (text: string) => void;
  /** Told when the user leaves for another page. */
  interactionCallback?: (url: string, componentId: string, type: DismissalType) => void;
  routeToNativeAuctionLinks?: boolean;
  /** A link to a sale closes the page instead of opening the sale: its page lies beneath. */
  dismissOnNavigation?: boolean;
  /** The auction whose page this is. */
  context?: Auction;
  isIncognito?: boolean;
  isCacheEnabled?: boolean;
};

declare module './screenArguments' {
  interface ScreenArguments {
    WebView: WebViewArguments;
  }
}
