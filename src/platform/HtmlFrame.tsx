import { useState } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { readFrameMessage } from './frameMessages';

export type HtmlFrameProps = {
  /** A whole page. */
  html: string;
  /** What a browser's screen reader calls the frame; phones read what is in it. */
  label: string;
  /** A number that the page sends: the height of its content. */
  onHeight?: (height: number) => void;
  /** Any other text that the page sends with `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** The frame itself never leaves its page. */
  onLinkPress?: (url: string) => void;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Drawn without the graphics chip up to Android 9 (level 28). A long page stays blank that way. */
  avoidsGraphicsChip?: boolean;
  testID?: string;
};

const isOldAndroid = Platform.OS === 'android' && Platform.Version <= 28;

/** Shows HTML that came from the server, apart from the app and its data. */
export function HtmlFrame({
  html,
  onHeight,
  onMessage,
  onLinkPress,
  onLoadEnd,
  style,
  avoidsGraphicsChip,
  testID,
}: HtmlFrameProps) {
  const [losses, setLosses] = useState(0);
  const reload = () => setLosses(losses + 1);
  return (
    <WebView
      key={losses}
      testID={testID}
      source={{ html }}
      style={style}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        // Android asks for the page alone, and doesn't say so.
        const isInside = isTopFrame === false || /^(about|data|file):/i.test(url);
        if (isInside || !/^[a-z]+:/i.test(url)) return true;
        onLinkPress?.(url);
        return false;
      }}
      onMessage={({ nativeEvent: { data } }) => readFrameMessage(data, { onHeight, onMessage })}
      onLoadEnd={onLoadEnd}
      // The system ends pages when memory runs short, and leaves white ones.
      onContentProcessDidTerminate={reload}
      onRenderProcessGone={reload}
      androidLayerType={avoidsGraphicsChip && isOldAndroid ? 'software' : 'hardware'}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      dataDetectorTypes="none"
      setSupportMultipleWindows={false}
    />
  );
}
