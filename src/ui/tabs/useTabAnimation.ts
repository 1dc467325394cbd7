import { useState } from 'react';
import { Animated } from 'react-native';
import { collapseOf, mapped } from './collapse';
import { BOTTOM_HEADER_HEIGHT, HEADER_HEIGHT, TOP_HEADER_HEIGHT } from './measures';

/** The onboarding's header: a small title comes as the large one goes. */
function onboardingOver(scroll: Animated.Value) {
  const collapse = collapseOf(scroll, TOP_HEADER_HEIGHT + BOTTOM_HEADER_HEIGHT + 100);
  const way = BOTTOM_HEADER_HEIGHT + 16;
  return {
    textOpacity: mapped(collapse, [0, BOTTOM_HEADER_HEIGHT], [0, 1]),
    translate: mapped(collapse, [0, way], [0, -way]),
  };
}

function build() {
  const scrolls = {
    scrollAnim: new Animated.Value(0),
    searchScrollAnim: new Animated.Value(0),
    topicScrollAnim: new Animated.Value(0),
    artistsScrollAnim: new Animated.Value(0),
  };
  const search = onboardingOver(scrolls.searchScrollAnim);
  const topics = onboardingOver(scrolls.topicScrollAnim);
  const artists = onboardingOver(scrolls.artistsScrollAnim);
  return {
    ...scrolls,
    headerHeight: mapped(collapseOf(scrolls.scrollAnim, HEADER_HEIGHT), [0, 48], [0, -48]),
    onboardingSearchHeaderTextOpacity: search.textOpacity,
    onboardingTopicsHeaderTextOpacity: topics.textOpacity,
    onboardingArtistsHeaderTextOpacity: artists.textOpacity,
    onboardingSearchHeaderTranslate: search.translate,
    onboardingTopicsHeaderTranslate: topics.translate,
    onboardingArtistsHeaderTranslate: artists.translate,
  };
}

/** Scroll values for a screen's lists, and the movements of its headers that follow them. */
export function useTabAnimation() {
  const [values] = useState(build);
  return values;
}
