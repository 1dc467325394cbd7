import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { HeroContentType, TopicInteractionLocation } from '@/analytics/enums';
import { GET_UPCOMING_AUCTIONS } from '@/api/auctionCards';
import { AuctionsSnippetSource } from '@/catalogue/auctionCards/auctionRows';
import { AuctionsSnippet } from '@/catalogue/auctionCards/AuctionsSnippet';
import { ColorPalette } from '@/core/colors';
import { getHeroImageIndex } from '@/core/imageUrls';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToAuctionsTab } from '@/navigation/auctionNavigation';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useScrollReference } from '@/navigation/scrollReference';
import { useOnResume } from '@/navigation/useVisit';
import {
  BrowseByCategorySnippet,
  useSnippetCategories,
} from '@/search/categories/BrowseByCategorySnippet';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { failureOf } from '@/session/useFailure';
import { MissingBlocks } from '@/ui/loading/MissingBlocks';
import { PageRefreshes, usePageRefresh, useRefresh } from '@/ui/pageRefresh';
import { Touchable } from '@/ui/Touchable';
import { useHeroHeight } from '../homeTabs';
import { useEditorsPicks } from './editorsPicks';
import { useHeroContent, type HeroContent, type HeroItem } from './heroes';
import { HeroImage } from './HeroImage';
import { HeroRelatedContent } from './HeroRelatedContent';
import { openHero } from './openHero';
import { TrendingSnippet } from './TrendingSnippet';

type BrowseScreenProps = {
  /** Takes the page's scroll offset, which the header of home follows. */
  scroll: Animated.Value;
};

/** What the house wants to show. It is asked for again whenever the client comes back to home. */
export function BrowseScreen(props: BrowseScreenProps) {
  const { refreshes, refresh } = usePageRefresh();
  useOnResume(() => void refresh());
  return (
    <PageRefreshes value={refreshes}>
      <BrowseContent {...props} />
    </PageRefreshes>
  );
}

/** The first hero stays behind the page, which scrolls over it. */
function BrowseContent({ scroll }: BrowseScreenProps) {
  const view = useScrollReference(useComponentId());
  const heroHeight = useHeroHeight();
  const { items: heroes, loading } = useHeroContent();
  const [first, second, third] = heroes;
  const open = useOpenHero(1, HeroContentType.IMAGE);
  return (
    <View style={styles.page}>
      <Animated.View aria-hidden pointerEvents="none" style={[styles.behind, movingBehind(scroll)]}>
        <HeroImage testID="HeroImage1" {...pictureOf(first?.hero)} loading={loading} />
      </Animated.View>
      <ScrollView
        ref={view}
        testID="browseTestId"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scroll.setValue(nativeEvent.contentOffset.y)}
      >
        <Touchable
          accessibilityRole="link"
          accessibilityLabel={first?.hero.headline}
          pressedStyle={null}
          disabled={!first}
          onPress={first && (() => open(first.hero))}
          style={[styles.window, { height: heroHeight }]}
        />
        <View style={styles.content}>
          <MissingBlocks />
          <Related of={first} position={1} />
          <UpcomingAuctions />
          <Hero of={second} position={2} />
          <EditorsPicks />
          <Hero of={third} position={3} />
          <Categories />
        </View>
      </ScrollView>
    </View>
  );
}

const movingBehind = (scroll: Animated.Value) => ({
  opacity: scroll.interpolate({
    inputRange: [0, 150, 300, 600],
    outputRange: [1, 0.8, 0.5, 0],
    extrapolate: 'clamp',
  }),
  transform: [
    {
      translateY: scroll.interpolate({
        inputRange: [0, 50],
        outputRange: [0, -10],
        extrapolateLeft: 'clamp',
      }),
    },
  ],
});

const pictureOf = (hero: HeroItem | undefined) => ({
  source: hero?.image?.sizes[getHeroImageIndex()]?.url ?? '',
  headline: hero?.headline,
  tagline: hero?.subheadline,
});

/** Opens a hero, or what belongs to it. */
function useOpenHero(position: number, contentType: HeroContentType) {
  const screenId = useComponentId();
  return (item: HeroItem) => openHero(item, { position, screenId, contentType });
}

type HeroProps = { of: HeroContent | undefined; position: number };

function Hero({ of, position }: HeroProps) {
  const open = useOpenHero(position, HeroContentType.IMAGE);
  if (!of) return null;
  return (
    <View>
      <HeroImage
        testID={`HeroImage${position}`}
        {...pictureOf(of.hero)}
        loading={false}
        onPress={() => open(of.hero)}
      />
      <Related of={of} position={position} />
    </View>
  );
}

function Related({ of, position }: HeroProps) {
  const open = useOpenHero(position, HeroContentType.RELATED_CONTENT);
  if (!of?.additionalContent) return null;
  return (
    <HeroRelatedContent
      testID={`HeroRelatedContent${position}`}
      relatedContentData={of.additionalContent}
      onPress={open}
    />
  );
}

const mostAsked = 160;
const mostShown = 50;

function UpcomingAuctions() {
  const answer = useOperation(
    GET_UPCOMING_AUCTIONS,
    { take: mostAsked },
    { context: clientApiContext, errorPolicy: 'all', autoRetry: true },
  );
  useRefresh(answer.reload, failureOf(answer));
  const auctions = answer.state === 'ready' ? answer.data.upcomingAuctions : [];
  const loading = answer.state === 'loading';
  if (!loading && auctions.length === 0) return null;
  return (
    <AuctionsSnippet
      title={StringConstants.auctionUpcomingTitle()}
      auctions={auctions.slice(0, mostShown)}
      refresh={answer.reload}
      loading={loading}
      source={AuctionsSnippetSource.BROWSE}
      onViewAllPress={navigateToAuctionsTab}
    />
  );
}

function EditorsPicks() {
  const { items, loading } = useEditorsPicks();
  if (!loading && items.length === 0) return null;
  return (
    <TrendingSnippet
      testID="TrendingRecommendationSnippet"
      title={StringConstants.recommendationSnippetTrendingTitle()}
      data={items}
      loading={loading}
    />
  );
}

function Categories() {
  const data = useSnippetCategories();
  useRefresh(async () => {
    if (data.state === 'failed') await data.reload();
  }, failureOf(data));
  return (
    <BrowseByCategorySnippet
      data={data}
      screenId={useComponentId()}
      topicInteractionLocation={TopicInteractionLocation.BROWSE}
    />
  );
}

const isIOS = Platform.OS === 'ios';

const styles = StyleSheet.create({
  page: { flex: 1 },
  behind: { position: 'absolute', top: isIOS ? -15 : 0, left: 0, right: 0 },
  /** Through it the first hero is seen and pressed. */
  window: { marginTop: isIOS ? -48 : 0 },
  content: { gap: 32, backgroundColor: ColorPalette.background },
});
