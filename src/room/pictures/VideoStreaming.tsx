import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, useWindowDimensions, type ScaledSize } from 'react-native';
import Animated from 'react-native-reanimated';
import type { LiveStream } from '@/api/auction';
import {
  captureExceptionWithErrorMessage,
  capturePromiseException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { whenInView } from '@/navigation/commands';
import { useComponentId, useIsInFlow } from '@/navigation/screenLifecycle';
import { showAlert } from '@/platform/alert';
import { activateSound } from '@/platform/sound';
import { WebPageFrame, type WebPageFrameHandle } from '@/platform/WebPageFrame';
import { color } from '@/ui/theme';
import { isNarrow, isWide } from '@/ui/useSideSpacing';
import { ZIndex } from '@/ui/zIndex';
import { isiPhoneWithNotch } from '@/utils';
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

/** Where it stands: so far above the foot of the room, by what lies below it, or over the gallery. */
const places = {
  atFoot: { bottom: margin },
  aboveBar: { bottom: margin + 80 },
  aboveCard: { bottom: margin + 80 },
  aboveCardAndBar: { bottom: margin + 168 },
  overGallery: { top: 12 },
};
type StreamPlace = keyof typeof places;

/** In lower windows it would lie on the amounts, unless the sheet is at the top. */
const lowestWindow = 740;

/** A lot that is still to be sold has a bar, or will soon have one. */
export function getStreamPlace(
  { bar, hasCard, lotState }: RoomView,
  windowHeight: number,
  isSheetAtTop: boolean,
): StreamPlace {
  if (windowHeight < lowestWindow && !isSheetAtTop) return 'overGallery';
  if (hasCard) return bar ? 'aboveCardAndBar' : 'aboveCard';
  return bar || lotState !== 'Closed' ? 'aboveBar' : 'atFoot';
}

const smallSize = { width: 125, height: 70 };

/** Beside a larger picture the amounts of the feed could not be read. */
function pictureSize(windowWidth: number) {
  if (isWide(windowWidth)) return { width: 278, height: 155 };
  return isNarrow(windowWidth) ? smallSize : { width: 179, height: 100 };
}

/** In higher windows it lies below the latest bids. */
const highWindow = 1000;

/** What the feed leaves free for it, so that the latest and the last entries can be read. */
export function getRoomForPicture(place: StreamPlace, window: ScaledSize, isLow: boolean) {
  if (isLow) return { below: 0, beside: smallSize.width + 16 };
  const { width, height } = pictureSize(window.width);
  // Narrow windows have no room for both side by side.
  const isBeside = isWide(window.width) && window.height < highWindow && place !== 'overGallery';
  return { below: height + 16, beside: isBeside ? width + 16 : 0 };
}

const gliding = { transitionProperty: 'bottom', transitionDuration: 250 } as const;

const file = 'VideoStreaming-Calvoro';

const muting = (isMuted: boolean) =>
  `window.postMessage({ source: 'app', muted: ${isMuted} }, '*'); true;`;

/** The sale room's own picture and sound. Without the picture the sound goes on. */
export function VideoStreaming({
  liveStream,
  videoPlaying,
  sheetOffset,
  place,
  ...props
}: VideoStreamingProps) {
  const componentId = useComponentId();
  const audioPlaying = useIsInFlow() && props.audioPlaying;
  const page = useRef<WebPageFrameHandle>(null);
  const source = createSource(liveStream);
  const lowered = useBarStyle(sheetOffset, place === 'aboveBar');
  const { width } = useWindowDimensions();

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
      whenInView(componentId, () => showAlert(StringConstants.audioUnavailable()));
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
        places[place],
        place === 'overGallery' ? smallSize : pictureSize(width),
        !videoPlaying && styles.hidden,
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
