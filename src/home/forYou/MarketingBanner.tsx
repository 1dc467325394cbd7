import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { useObservable } from '@/core/stores/observable';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { CloseSmall24 } from '@/ui/iconSet';
import { useIsInView } from '@/ui/layers/pageInView';
import { Touchable } from '@/ui/Touchable';
import { HeadlineMedium14 } from '@/ui/typography';
import { dismissBanner, marketingBanner, readMarketingBanner } from './appBanner';

/**
 * An announcement of the house, until the client closes it. It has been asked for behind the splash.
 * One that comes later waits until home is out of view: the page must not move under a finger.
 */
export function MarketingBanner() {
  const latest = useObservable(marketingBanner);
  const [content, setContent] = useState(latest);
  const isInView = useIsInView();
  if (!isInView && content !== latest) setContent(latest);
  // For the next time that there is a home, as after a login.
  useEffect(() => () => void readMarketingBanner(), []);
  if (!content) return null;
  return (
    <View style={styles.band}>
      <Touchable
        accessibilityRole="link"
        style={styles.text}
        onPress={() => void openUrl(content.url)}
      >
        <HeadlineMedium14 style={styles.message}>
          {content.message}{' '}
          <HeadlineMedium14 style={styles.underlined}>{content.underlinedMessage}</HeadlineMedium14>
        </HeadlineMedium14>
      </Touchable>
      <Touchable
        accessibilityLabel={StringConstants.close()}
        hitSlop={12}
        style={styles.close}
        onPress={() => {
          setContent(undefined);
          void dismissBanner(content.bannerId);
        }}
      >
        <CloseSmall24 color={ColorPalette.white} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 24,
    backgroundColor: ColorPalette.black,
  },
  text: { flex: 1, paddingVertical: 16, paddingLeft: 48 },
  message: { color: ColorPalette.white, textAlign: 'center' },
  underlined: { color: ColorPalette.white, textDecorationLine: 'underline' },
  close: { marginHorizontal: 12 },
});
