import {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { isAndroid } from '@/utils';
import { barHeight } from './bidBar/barStyles';

/**
 * Everything in the room that follows the lot sheet, as functions of how far the sheet stands above
 * its lowest place. A drag so never draws the room anew.
 */

/** How high the gallery and each of its pictures are while the sheet is at the top, in the middle and down. */
const carouselHeightSmall = 200;
const carouselHeightMedium = 240;
export const carouselHeightBig = 460;
const slideHeightSmall = 140;
const slideHeightMedium = 168;
const slideHeightBig = 376;

export const positionTop = isAndroid ? -450 : -460;
export const positionMiddle = -240;
export const positionBottom = 0;

/** By the number that the room keeps of the place where the sheet rests. */
export const snapPositions = [positionTop, positionMiddle, positionBottom] as const;
export type SnapPosition = 0 | 1 | 2;
export const topSnapPosition = 0;
export const middleSnapPosition = 1;
export const bottomSnapPosition = 2;

/** Where the sheet stands: one of the positions, or between them. */
export type SheetOffset = SharedValue<number>;

const between = (offset: number, points: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, points, values, Extrapolation.CLAMP);
};

const rests = [positionTop, positionMiddle, positionBottom];
const carouselHeights = [carouselHeightSmall, carouselHeightMedium, carouselHeightBig];
const slideHeights = [slideHeightSmall, slideHeightMedium, slideHeightBig];

export const useSheetStyle = (offset: SheetOffset) =>
  useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

/** At the top the sheet fills the room and lies on nothing. */
export const useSheetShadowStyle = (offset: SheetOffset) =>
  useAnimatedStyle(() => ({
    opacity: between(offset.get(), [positionTop, positionTop + 100], [0, 1]),
  }));

export const useGalleryStyle = (offset: SheetOffset) =>
  useAnimatedStyle(() => ({
    height: between(offset.get(), rests, carouselHeights),
    opacity: between(offset.get(), [positionTop, positionTop + 200], [0, 1]),
  }));

export const useSlideStyle = (offset: SheetOffset) =>
  useAnimatedStyle(() => ({ height: between(offset.get(), rests, slideHeights) }));

/** The page dots show only near the lowest place. */
export const usePaginationStyle = (offset: SheetOffset) =>
  useAnimatedStyle(() => ({ opacity: between(offset.get(), [-100, 0], [0, 1]) }));

/** The bar makes way for the pictures, with what stands on it. */
export const useBarStyle = (offset: SheetOffset, isOnBar = true) =>
  useAnimatedStyle(() => ({
    transform: [{ translateY: isOnBar ? between(offset.get(), [-210, 0], [0, barHeight]) : 0 }],
  }));

/** The two halves of the handle point down at the top, up at the lowest place, and lie flat between. */
export const useHandleStyle = (offset: SheetOffset, side: 1 | -1) =>
  useAnimatedStyle(() => {
    const points = [positionTop, positionTop + 100, -100, 0];
    const angle = side * between(offset.get(), points, [20, 0, 0, -20]);
    return { transform: [{ rotate: `${angle}deg` }] };
  });
