import { TextWebView } from '@/ui/webPages/TextWebView';

/** A text of an older sale; its links open inside the app. */
export const SaleText = ({ html }: { html: string }) => (
  <TextWebView stringHTML={`<div class="online-only-auction-details">${html}</div>`} />
);
