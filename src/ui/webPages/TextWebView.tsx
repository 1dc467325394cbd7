import { useState } from 'react';
import { View } from 'react-native';
import { isMailtoLink } from '@/core/urls';
import { openIfPossible } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { HtmlFrame } from '@/platform/HtmlFrame';
import type { HtmlFrameProps } from '@/platform/HtmlFrame';
import { deliverLink } from '@/platform/links';
import { baseHTML } from './baseHTML';
import { usePageAssets } from './pageAssets';

/** Telephone numbers go to the dialler, e-mail addresses nowhere, and all else to the app itself. */
function follow(url: string) {
  if (url.startsWith('tel:')) void openIfPossible(url);
  else if (!isMailtoLink(url)) deliverLink(`quorlens://${url}`);
}

type TextWebViewProps = Partial<HtmlFrameProps> & { stringHTML: string };

/** A text from the house's servers whose links open inside the app. */
export function TextWebView({ stringHTML, style, ...props }: TextWebViewProps) {
  const [height, setHeight] = useState(1000);
  const isReady = usePageAssets();
  return (
    <View style={{ overflow: 'hidden' }}>
      {isReady && (
        <HtmlFrame
          label={StringConstants.details()}
          html={baseHTML(stringHTML)}
          onHeight={(reported) => setHeight(reported + 16)}
          onLinkPress={follow}
          style={[{ height, backgroundColor: 'transparent' }, style]}
          {...props}
        />
      )}
    </View>
  );
}
