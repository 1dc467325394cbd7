import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import {
  middleSnapPosition,
  snapPositions,
  topSnapPosition,
  type SnapPosition,
} from './sheetMotion';

/** Lower windows, as of a phone on its side or a screen at 200 %, have room for words alone. */
const lowestForPictures = 560;
/** In lower ones the latest of the feed, such as a fair warning, would lie behind the bar. */
const lowestForFeed = 620;

/**
 * Where the sheet stands. Until the client moves it, it rests under the pictures, or in a low window
 * over them.
 */
export function useSheetPlace() {
  const { width, height } = useWindowDimensions();
  const isLow = height < lowestForPictures && width > height;
  const rest = height < lowestForFeed ? topSnapPosition : middleSnapPosition;
  const offset = useSharedValue<number>(snapPositions[rest]);
  const [place, setPlace] = useState<Record<'rest' | 'snapPosition', SnapPosition>>({
    rest,
    snapPosition: rest,
  });
  // Another window, as when a phone is turned, has another place to rest.
  if (place.rest !== rest) setPlace({ rest, snapPosition: rest });
  useEffect(() => offset.set(snapPositions[rest]), [offset, rest]);
  return {
    isLow,
    offset,
    snapPosition: place.snapPosition,
    setSnapPosition: (snapPosition: SnapPosition) => setPlace({ rest, snapPosition }),
  };
}
