import { useEffect, useState, type RefObject } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HOME_ROUTES } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { mergeOptions, navigateToModal } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { AccountIcon } from '@/ui/icons';
import { face, fontFamily, largestScale } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { ZIndex } from '@/ui/zIndex';
import { HEADER_HEIGHT, homeTabs, useHeroHeight } from './homeTabs';

type HomeHeaderProps = {
  tab: HOME_ROUTES;
  showTab: (tab: HOME_ROUTES) => void;
  /** Follows the pages: 0 on For You, 1 on Browse. */
  position: Animated.Value;
  forYouScroll: Animated.Value;
  browseScroll: Animated.Value;
  accountButton: RefObject<View | null>;
};

const titles = {
  [HOME_ROUTES.FOR_YOU]: StringConstants.headerTitleForYou,
  [HOME_ROUTES.BROWSE]: StringConstants.headerTitleBrowse,
};

/** Lies over the pages: clear at their top, white once something scrolls beneath it. */
export function HomeHeader(props: HomeHeaderProps) {
  const { tab, showTab, position, accountButton } = props;
  const insets = useSafeAreaInsets();
  const { isLight, backgroundColor, shadow } = useLook(props);
  const color = isLight ? ColorPalette.white : ColorPalette.black;

  const [widths, setWidths] = useState({ [HOME_ROUTES.FOR_YOU]: 1, [HOME_ROUTES.BROWSE]: 1 });
  const [forYou, browse] = [widths[HOME_ROUTES.FOR_YOU], widths[HOME_ROUTES.BROWSE]];
  const underline = {
    width: forYou,
    transform: [
      {
        translateX: position.interpolate({
          inputRange: [0, 1],
          outputRange: [0, (forYou + browse) / 2 + 2 * touchMargin],
          extrapolate: 'clamp',
        }),
      },
      {
        scaleX: position.interpolate({
          inputRange: [0, 1],
          outputRange: [1, browse / forYou],
          extrapolate: 'clamp',
        }),
      },
    ],
  };

  return (
    <Animated.View
      testID="homeHeader"
      style={[
        styles.header,
        { backgroundColor, paddingTop: insets.top },
        { paddingLeft: insets.left, paddingRight: insets.right },
      ]}
    >
      <Animated.View pointerEvents="none" style={[styles.shadow, { opacity: shadow }]} />
      <View style={styles.row}>
        <View role="tablist" style={styles.titles}>
          {homeTabs.map((each) => (
            <Touchable
              key={each}
              role="tab"
              aria-selected={each === tab}
              touchLabel={each}
              hitSlop={{ top: touchMargin, bottom: touchMargin }}
              style={styles.title}
              onPress={() => showTab(each)}
            >
              <Animated.Text
                maxFontSizeMultiplier={largestScale}
                style={[styles.text, { color }]}
                onLayout={({ nativeEvent }) =>
                  setWidths((known) => ({ ...known, [each]: nativeEvent.layout.width }))
                }
              >
                {titles[each]()}
              </Animated.Text>
            </Touchable>
          ))}
          <Animated.View style={[styles.underline, { backgroundColor: color }, underline]} />
        </View>
        <Touchable
          ref={accountButton}
          accessibilityLabel={StringConstants.account()}
          hitSlop={9}
          style={styles.account}
          onPress={() => void navigateToModal('Account')}
        >
          <AccountIcon width={28} height={28} color={color} />
        </Touchable>
      </View>
    </Animated.View>
  );
}

const fadeDistance = 48;

const whiteAt = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;

function useLook({ tab, forYouScroll, browseScroll }: HomeHeaderProps) {
  const hero = useHeroHeight();
  const [isOverHero, setOverHero] = useState(true);
  useEffect(() => {
    const id = browseScroll.addListener(({ value }) => setOverHero(value <= hero / 2));
    return () => browseScroll.removeListener(id);
  }, [browseScroll, hero]);

  const isBrowse = tab === HOME_ROUTES.BROWSE;
  const isLight = isBrowse && isOverHero;
  const componentId = useComponentId();
  useEffect(
    () => mergeOptions(componentId, { statusBar: { style: isLight ? 'light' : 'dark' } }),
    [componentId, isLight],
  );

  const [scroll, start] = isBrowse ? [browseScroll, hero / 2] : [forYouScroll, 0];
  return {
    isLight,
    backgroundColor: isBrowse
      ? browseScroll.interpolate({
          inputRange: [0, hero / 4, hero / 3, hero / 2].map((y) => (y ? y + fadeDistance : 0)),
          outputRange: [0, 0, 0.1, 0.96].map(whiteAt),
          extrapolate: 'clamp',
        })
      : forYouScroll.interpolate({
          inputRange: [0, fadeDistance],
          outputRange: [ColorPalette.background, whiteAt(0.96)],
          extrapolate: 'clamp',
        }),
    shadow: scroll.interpolate({
      inputRange: [start, start + fadeDistance],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    }),
  };
}

/** How far a title can be touched beside its text. */
const touchMargin = 12;

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: ZIndex.Header },
  shadow: { ...StyleSheet.absoluteFill, boxShadow: '0 1px 6px rgba(0, 0, 0, 0.1)' },
  row: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingTop: 29,
    paddingLeft: 4,
    paddingRight: 18,
  },
  titles: { flexDirection: 'row' },
  title: { paddingHorizontal: touchMargin },
  text: { ...face(fontFamily.bentonSansBold), fontSize: 16, lineHeight: 24 },
  // Level with the titles.
  account: { marginTop: -2 },
  underline: { position: 'absolute', top: '100%', left: touchMargin, height: 2 },
});
