import { HtmlWebView } from '@/ui/webPages/HtmlWebView';

/** A text of a sale as the house's catalogue sets it. */
export const HouseText = ({ html }: { html: string }) => (
  <HtmlWebView stringHTML={`<div class="online-only-auction-details">${html}</div>`} />
);
