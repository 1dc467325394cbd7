import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { LiveStream } from '@/api/auction';
import {
  captureExceptionWithErrorMessage,
  capturePromiseException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlert } from '@/platform/alert';
import { activateSound } from '@/platform/sound';
import { WebPageFrame, type WebPageFrameHandle } from '@/platform/WebPageFrame';
import { color } from '@/ui/theme';
import { ZIndex } from '@/ui/zIndex';
import { hasSmallerScreen, isiPhoneWithNotch, isTablet } from '@/utils';
import type { RoomView } from '../roomFacts';
import { useBarStyle, type SheetOffset } from '../sheetMotion';
import { createSource } from './streamSource';

type VideoStreamingProps = {
  liveStream: LiveStream;
  videoPlaying: boolean;
  audioPlaying: boolean;
  sheetOffset: SheetOffset;
  place: StreamPlace;
};

const margin = isiPhoneWithNotch ? 36 : 16;

/** How far above the foot of the room it stands, by what lies below it. */
const bottoms = {
  atFoot: margin,
  aboveBar: margin + 80,
  aboveCard: margin + 80,
  aboveCardAndBar: margin + 168,
};
type StreamPlace = keyof typeof bottoms;

/** A lot that is still to be sold has a bar, or will soon have one. */
export function getStreamPlace({ bar, hasCard, lotState }: RoomView): StreamPlace {
  if (hasCard) return bar ? 'aboveCardAndBar' : 'aboveCard';
  return bar || lotState !== 'Closed' ? 'aboveBar' : 'atFoot';
}

/** On a low screen a larger one would lie on the current bid. */
const phoneSize = hasSmallerScreen ? { width: 125, height: 70 } : { width: 179, height: 100 };
export const pictureSize = isTablet ? { width: 278, height: 155 } : phoneSize;

/** In lower windows it would lie on the latest bids. */
const lowestWindow = 740;

/** How much of the feed's width it needs for itself. On phones that is too much, if it can be helped. */
export const getRoomBeside = (windowHeight: number, isSheetAtTop: boolean): number =>
  isTablet || (windowHeight < lowestWindow && !isSheetAtTop) ? pictureSize.width + 16 : 0;

const gliding = { transitionProperty: 'bottom', transitionDuration: 250 } as const;

const file = 'VideoStreaming-Calvoro';

const muting = (isMuted: boolean) =>
  `window.postMessage({ source: 'app', muted: ${isMuted} }, '*'); true;`;

/** The sale room's own picture and sound. Without the picture the sound goes on. */
export function VideoStreaming({
  liveStream,
  videoPlaying,
  audioPlaying,
  sheetOffset,
  place,
}: VideoStreamingProps) {
  const page = useRef<WebPageFrameHandle>(null);
  const source = createSource(liveStream);
  const lowered = useBarStyle(sheetOffset, place === 'aboveBar');

  useEffect(() => {
    if (source) return;
    captureExceptionWithErrorMessage(
      'Unable to create supported liveStream source url',
      'error',
      undefined,
      codeLocation(file, 'createSource'),
    );
  }, [source]);

  const activate = useEffectEvent(() =>
    activateSound().catch((error: unknown) => {
      showAlert(StringConstants.audioUnavailable());
      capturePromiseException(
        error,
        'Error when trying to set active audio session',
        'info',
        createTags('live'),
        {
          State: { liveStreamUri: source ?? 'Error getting stream source' },
          ...codeLocation(file, 'setActiveSession'),
        },
      );
    }),
  );
  useEffect(() => void activate(), []);

  useEffect(() => {
    page.current?.injectJavaScript(muting(!audioPlaying));
  }, [audioPlaying]);

  if (!source) return null;
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.place,
        gliding,
        { bottom: bottoms[place] },
        videoPlaying ? pictureSize : styles.hidden,
        lowered,
      ]}
    >
      <WebPageFrame
        ref={page}
        source={{ uri: source }}
        // A page that has just loaded has not heard of the switch yet.
        injectedJavaScript={muting(!audioPlaying)}
        scrollEnabled={false}
        style={styles.page}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 16,
    zIndex: ZIndex.FirstAbove,
    borderRadius: 4,
    overflow: 'hidden',
    opacity: 0.99,
  },
  hidden: { width: 0, height: 0 },
  page: { backgroundColor: color.transparent },
});
