import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import {
  BRIGHTCOVE_ACCOUNT_ID,
  BRIGHTCOVE_PLAYBACK_TOKEN,
  BRIGHTCOVE_PLAYBACK_URL,
} from '@/core/settings/environmentTable';
import { StringConstants } from '@/localisation/stringConstants';
import { HtmlFrame } from '@/platform/HtmlFrame';
import { images } from '@/ui/images';
import { Layer } from '@/ui/layers/Layer';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

/** Holds a secret of the house: it is for the player alone, never to be opened, shared or reported. */
export const highResVideoURL = (videoId: string): string =>
  `${BRIGHTCOVE_PLAYBACK_URL}/playback/v1/accounts/${BRIGHTCOVE_ACCOUNT_ID}/videos/${encodeURIComponent(videoId)}/high.mp4?bcov_auth=${BRIGHTCOVE_PLAYBACK_TOKEN}`;

const playerOf = (videoId: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="no-referrer">
<style>html, body { height: 100%; margin: 0; background: #000 } video { display: block; width: 100%; height: 100% }</style>
<video autoplay controls playsinline controlslist="nodownload" disablepictureinpicture></video>
<script>
  const video = document.querySelector('video');
  video.oncontextmenu = () => false;
  video.onerror = () => window.ReactNativeWebView.postMessage('failed');
  video.src = ${JSON.stringify(highResVideoURL(videoId)).replaceAll('<', '\\u003c')};
</script>`;

type LotFilmProps = { videoId: string; isOpen: boolean; onClose: () => void };

/** Plays a lot's film over its page. */
export function LotFilm({ videoId, isOpen, onClose }: LotFilmProps) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  return (
    <Layer
      visible={isOpen}
      animationType="fade"
      label={StringConstants.viewArtwork()}
      onRequestClose={onClose}
      onDismiss={() => setFailed(false)}
    >
      <SafeAreaContainer style={styles.screen}>
        <View style={styles.bar}>
          <Touchable hitSlop={12} accessibilityLabel={StringConstants.close()} onPress={onClose}>
            <Image source={images.closeXSmall} tintColor={color.white} />
          </Touchable>
        </View>
        <HtmlFrame
          key={attempt}
          html={playerOf(videoId)}
          label={StringConstants.viewArtwork()}
          onMessage={(message) => setFailed(message === 'failed')}
          style={styles.film}
        />
        {hasFailed && (
          <RetryOverlay
            message={StringConstants.errorNetwork()}
            onClose={onClose}
            onRetry={() => {
              setFailed(false);
              setAttempt(attempt + 1);
            }}
          />
        )}
      </SafeAreaContainer>
    </Layer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.black },
  bar: { alignItems: 'flex-end', padding: 16 },
  film: { flex: 1, backgroundColor: color.black },
});
