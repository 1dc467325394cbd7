import { View } from 'react-native';
import { BodyRegular15, StatusLabelMedium14 } from '@/ui/typography';
import { HtmlWebView } from '@/ui/webPages/HtmlWebView';
import type { DetailItemData } from './detailRows';

export const rowStyle = { gap: 8 } as const;

/** In a row: the view of a text in HTML ends a line below the text. */
export const HtmlText = ({ html }: { html: string }) => (
  <View style={{ marginBottom: -16 }}>
    <HtmlWebView stringHTML={html} />
  </View>
);

/** One thing that the page tells of an item; nothing without a value. */
export function DetailItem({ title, content, htmlContent }: DetailItemData) {
  if (!htmlContent && !content) return null;
  return (
    <View style={rowStyle}>
      <StatusLabelMedium14>{title}</StatusLabelMedium14>
      {htmlContent ? <HtmlText html={htmlContent} /> : <BodyRegular15>{content}</BodyRegular15>}
    </View>
  );
}
