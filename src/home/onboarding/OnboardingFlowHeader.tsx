import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OnboardingInteractionType } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { SearchInput } from '@/ui/fields/SearchInput';
import { BOTTOM_HEADER_HEIGHT, TOP_HEADER_HEIGHT } from '@/ui/tabs/measures';
import type { useTabAnimation } from '@/ui/tabs/useTabAnimation';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, BodyRegular15, HeadlineBold24, NavigationBold15 } from '@/ui/typography';
import { searchMotion, type OnboardingPageRecord } from './onboardingPages';

const lowerHeight = BOTTOM_HEADER_HEIGHT + 8;
/** Without the system's own bar. */
export const headerHeight = TOP_HEADER_HEIGHT + lowerHeight;

type OnboardingFlowHeaderProps = {
  page: OnboardingPageRecord;
  text: string;
  onSearch: (text: string) => void;
  animation: ReturnType<typeof useTabAnimation>;
  track: (interaction: OnboardingInteractionType) => void;
  onSkip: () => void;
};

/** Says what to choose from and searches in it. Its lower part goes up as the list is scrolled. */
export function OnboardingFlowHeader(props: OnboardingFlowHeaderProps) {
  const { page, text, onSearch, animation, track, onSkip } = props;
  const { top } = useSafeAreaInsets();
  const { titleOpacity, lift } = text ? searchMotion : page.motion;

  /** The page for which analytics knows of this search; a search begins with the focus. */
  const toldPage = useRef<string>(undefined);
  const search = (next: string) => {
    onSearch(next);
    if (!next || toldPage.current === page.page) return;
    toldPage.current = page.page;
    track(OnboardingInteractionType.SEARCH);
  };
  const clear = () => onSearch('');

  return (
    <View testID="OnboardingFlowHeader" pointerEvents="box-none" style={styles.header}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <View style={styles.side} />
        <Animated.View style={{ opacity: animation[titleOpacity] }} aria-hidden>
          <NavigationBold15>{page.title()}</NavigationBold15>
        </Animated.View>
        <View style={[styles.side, styles.right]}>
          <Touchable hitSlop={12} touchLabel={StringConstants.skipButton()} onPress={onSkip}>
            <BodyRegular14 style={styles.skip}>{StringConstants.skipButton()}</BodyRegular14>
          </Touchable>
        </View>
      </View>
      <Animated.View style={[styles.lower, { transform: [{ translateY: animation[lift] }] }]}>
        <HeadlineBold24 role="heading">{page.title()}</HeadlineBold24>
        <BodyRegular15 numberOfLines={2} style={styles.description}>
          {page.description()}
        </BodyRegular15>
        <View style={styles.search}>
          <SearchInput
            value={text}
            placeholder={page.placeholder()}
            returnKeyType="search"
            onFocus={() => (toldPage.current = undefined)}
            onChangeText={search}
            onClear={clear}
            onCancel={clear}
          />
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  // The lower part goes up beneath it.
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    zIndex: 1,
    backgroundColor: ColorPalette.white,
  },
  side: { flex: 1, height: TOP_HEADER_HEIGHT, justifyContent: 'center' },
  right: { alignItems: 'flex-end' },
  skip: { color: ColorPalette.grey100 },
  lower: {
    height: lowerHeight,
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: ColorPalette.white,
  },
  description: { marginTop: 8, color: ColorPalette.grey80 },
  search: { flex: 1, justifyContent: 'flex-end' },
});
