import { useRef, useState } from 'react';
import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import type { WebPageFrameHandle } from '@/platform/WebPageFrame';
import { images } from '@/ui/images';
import { MovingView } from '@/ui/layers/MovingView';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 300,
  animationDelay: 300,
  animationFillMode: 'backwards',
} as const;

type WebViewNavigationBarProps = {
  canGoBack?: boolean;
  canGoForward?: boolean;
  goBack: () => void;
  goForward: () => void;
  extraStyle?: StyleProp<ViewStyle>;
};

export const WebViewNavigationBar = ({
  canGoBack = true,
  canGoForward = true,
  goBack,
  goForward,
  extraStyle,
}: WebViewNavigationBarProps) => (
  <MovingView style={[styles.bar, appear, extraStyle]}>
    <Arrow
      label={StringConstants.backButton()}
      icon={canGoBack ? images.previousArrow : images.previousArrowInactive}
      isEnabled={canGoBack}
      onPress={goBack}
    />
    <Arrow
      label={StringConstants.nextButton()}
      icon={canGoForward ? images.nextArrow : images.nextArrowInactive}
      isEnabled={canGoForward}
      onPress={goForward}
    />
  </MovingView>
);

/** For a page and the way that the client takes through it: the bar is there while it leads anywhere. */
export function usePageHistory() {
  const page = useRef<WebPageFrameHandle>(null);
  const [{ canGoBack, canGoForward }, setHistory] = useState({
    canGoBack: false,
    canGoForward: false,
  });
  const bar =
    canGoBack || canGoForward ? (
      <WebViewNavigationBar
        canGoBack={canGoBack}
        canGoForward={canGoForward}
        goBack={() => page.current?.goBack()}
        goForward={() => page.current?.goForward()}
      />
    ) : null;
  return { page, bar, canGoBack, setHistory };
}

type ArrowProps = {
  label: string;
  icon: ImageSourcePropType;
  isEnabled: boolean;
  onPress: () => void;
};

const Arrow = ({ label, icon, isEnabled, onPress }: ArrowProps) => (
  <Touchable
    style={styles.arrow}
    accessibilityLabel={label}
    disabled={!isEnabled}
    onPress={onPress}
  >
    <Image source={icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 64,
    flexDirection: 'row',
    backgroundColor: color.white,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.1)',
  },
  arrow: { height: 64, paddingHorizontal: 24, justifyContent: 'center' },
});
