import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openIfPossible } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { HtmlFrame } from '@/platform/HtmlFrame';
import { baseHTML } from './baseHTML';
import { scrolledByKey } from '../scrolledByKey';
import { usePageAssets } from './pageAssets';

const openOutside = (url: string) => {
  if (/http|^mailto:|^tel:/.test(url)) void openIfPossible(url);
};

type HtmlWebViewProps = { stringHTML: string; scrollEnabled?: boolean };

/** A text from the house's servers, as high as it is long. Its links leave the app. */
export function HtmlWebView({ stringHTML, scrollEnabled = false }: HtmlWebViewProps) {
  const [height, setHeight] = useState<number>();
  const isReady = usePageAssets();
  const Frame = scrollEnabled ? ScrollView : View;
  return (
    <Frame
      style={scrollEnabled ? styles.scrolling : { height, overflow: 'hidden' }}
      {...(scrollEnabled && scrolledByKey)}
    >
      {isReady && (
        <HtmlFrame
          label={StringConstants.details()}
          html={`${baseHTML(stringHTML)}<style>p { margin: 0; }</style>`}
          onHeight={(reported) => setHeight(reported + 16)}
          onLinkPress={openOutside}
          avoidsGraphicsChip
          style={{ height, minHeight: 200, backgroundColor: 'transparent' }}
        />
      )}
    </Frame>
  );
}

// No higher than what surrounds it, or there would be nothing to scroll.
const styles = StyleSheet.create({ scrolling: { flexShrink: 1, flexGrow: 0 } });
