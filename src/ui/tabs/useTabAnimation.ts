import { useState } from 'react';
import { Animated } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { isAndroid, isIOS } from '@/core/devices';
import { statusBarBackground } from '@/core/ports';
import { collapseOf, mapped } from './collapse';
import { BOTTOM_HEADER_HEIGHT, HEADER_HEIGHT, TOP_HEADER_HEIGHT } from './measures';

const lift = isAndroid ? HEADER_HEIGHT - 32 : HEADER_HEIGHT;

/** A header whose title fades while it slides away. */
function titleOver(scroll: Animated.Value, offset: number) {
  const collapse = collapseOf(scroll, HEADER_HEIGHT, offset);
  return {
    collapse,
    translateY: mapped(collapse, [0, HEADER_HEIGHT], [0, -lift]),
    textOpacity: mapped(collapse, [0, HEADER_HEIGHT / 2], [1, 0]),
  };
}

/** The onboarding's header: a small title comes as the large one goes. */
function onboardingOver(scroll: Animated.Value) {
  const collapse = collapseOf(scroll, TOP_HEADER_HEIGHT + BOTTOM_HEADER_HEIGHT + 100);
  const way = BOTTOM_HEADER_HEIGHT + 16;
  return {
    textOpacity: mapped(collapse, [0, BOTTOM_HEADER_HEIGHT], [0, 1]),
    translate: mapped(collapse, [0, way], [0, -way]),
  };
}

function build(offset: number) {
  const scrolls = {
    scrollAnim: new Animated.Value(0),
    savedObjectsScrollAnim: new Animated.Value(0),
    savedAuctionsScrollAnim: new Animated.Value(0),
    followingScrollAnim: new Animated.Value(0),
    searchScrollAnim: new Animated.Value(0),
    topicScrollAnim: new Animated.Value(0),
    artistsScrollAnim: new Animated.Value(0),
  };
  const main = titleOver(scrolls.scrollAnim, offset);
  const savedObjects = titleOver(scrolls.savedObjectsScrollAnim, offset);
  const savedAuctions = titleOver(scrolls.savedAuctionsScrollAnim, offset);
  const following = titleOver(scrolls.followingScrollAnim, offset);
  const search = onboardingOver(scrolls.searchScrollAnim);
  const topics = onboardingOver(scrolls.topicScrollAnim);
  const artists = onboardingOver(scrolls.artistsScrollAnim);
  return {
    ...scrolls,
    translateY: main.translateY,
    translateYSavedObjects: savedObjects.translateY,
    translateYSavedAuctions: savedAuctions.translateY,
    translateYFollowing: following.translateY,
    textOpacity: main.textOpacity,
    textOpacitySavedObjects: savedObjects.textOpacity,
    textOpacitySavedAuctions: savedAuctions.textOpacity,
    textOpacityFollowing: following.textOpacity,
    headerHeight: mapped(main.collapse, [0, 48], [0, -48]),
    onboardingSearchHeaderTextOpacity: search.textOpacity,
    onboardingTopicsHeaderTextOpacity: topics.textOpacity,
    onboardingArtistsHeaderTextOpacity: artists.textOpacity,
    onboardingSearchHeaderTranslate: search.translate,
    onboardingTopicsHeaderTranslate: topics.translate,
    onboardingArtistsHeaderTranslate: artists.translate,
  };
}

/** Scroll values for a screen's lists, and the movements of its headers that follow them. */
export function useTabAnimation(offset = 0, applyOffset = true, componentId = '') {
  const [values] = useState(() => build(isIOS && applyOffset ? offset : 0));
  const handleStatusBarColor = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
    statusBarBackground.get()(
      componentId,
      event.nativeEvent.contentOffset.y >= HEADER_HEIGHT
        ? ColorPalette.transparent
        : ColorPalette.white,
    );
  return { ...values, handleStatusBarColor };
}
