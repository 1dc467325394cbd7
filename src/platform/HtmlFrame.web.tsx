import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { readFrameMessage } from './frameMessages';
import type { HtmlFrameProps } from './HtmlFrame';

/** Gives the page the phone's way to send texts, and sends presses of its links instead of following them. */
const bridge = `<script>
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage({ text: String(text) }, '*') };
addEventListener('click', (event) => {
  const link = event.target.closest && event.target.closest('a[href]');
  if (!link || link.getAttribute('href').startsWith('#')) return;
  event.preventDefault();
  parent.postMessage({ link: link.href }, '*');
});
</script>`;

/** Without rights of the app's origin: the page can reach neither the app nor what it has stored. */
export function HtmlFrame({
  html,
  label,
  onHeight,
  onMessage,
  onLinkPress,
  onLoadEnd,
  style,
  testID,
}: HtmlFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent((event: MessageEvent<{ text?: string; link?: string }>) => {
    if (event.source !== frame.current?.contentWindow) return;
    const { text, link } = event.data;
    if (link !== undefined) onLinkPress?.(link);
    if (text !== undefined) readFrameMessage(text, { onHeight, onMessage });
  });
  useEffect(() => {
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  return (
    <View style={style} testID={testID}>
      <iframe
        ref={frame}
        title={label}
        sandbox="allow-scripts"
        allow="autoplay; fullscreen"
        srcDoc={html.replace(/^(\s*<!doctype[^>]*>)?/i, (doctype) => doctype + bridge)}
        onLoad={onLoadEnd}
        style={StyleSheet.flatten(styles.frame) as React.CSSProperties}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 0, width: '100%', height: '100%', backgroundColor: 'transparent' },
});
