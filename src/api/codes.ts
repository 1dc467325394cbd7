// No screen uses these. The states of today's sales stand in `core/vocabulary/apiEnums.ts`; what becomes of
// a web page's sheet is told by `navigation/webViewStore.ts`.

import { enumeration, known, type ValueOf } from '@/core/enumeration';

/** Sale status codes in the older JSON services: scheduled, closed, in progress. */
export const EventStatusPath = enumeration('SCH', 'CLS', 'PRO');
export type EventStatusPath = ValueOf<typeof EventStatusPath>;
export const eventStatusPathFromJs = (text: string) => known(EventStatusPath, text);

/** How a web page's sheet was left, as the web view's store counts it. */
export type WebViewInteraction = 0 | 1;
export const webViewInteractionFromJs = (code: number): WebViewInteraction | undefined =>
  code === 0 || code === 1 ? code : undefined;
