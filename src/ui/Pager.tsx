import { useEffect, useEffectEvent, useRef, useState, type ReactElement } from 'react';
import {
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useAnnounce } from '@/platform/useAnnounce';
import { useIsInView } from './layers/pageInView';
import { scrolledByKey } from './scrolledByKey';
import { endsAtEdges } from './swiping';
import { useInert } from './useInert';

type PagerProps = {
  /** The page in sight; another one has the pager turn to it. */
  page: number;
  /** The client has swiped to another page, which the owner is to make the one in sight. */
  onSwipe: (page: number) => void;
  /** Follows the pages as they move: 0 on the first, 1 on the second. */
  position?: Animated.Value;
  /** Only the owner turns the pages now. */
  isLocked?: boolean;
  /** There is nothing on the pages that takes the focus, so they take it themselves. */
  holdsTexts?: boolean;
  /** What is read out of the page in sight when the client has turned to it. */
  words?: string;
  /** Each with a key. */
  children: ReactElement[];
};

/** Pages as wide as the window, side by side. */
export function Pager(props: PagerProps) {
  const { page, onSwipe, position, isLocked = false, holdsTexts = false, words, children } = props;
  // The first page is read as the screen opens.
  const [opening, setOpening] = useState<number | undefined>(page);
  if (opening !== undefined && opening !== page) setOpening(undefined);
  useAnnounce(words, useIsInView() && opening === undefined);
  const { width } = useWindowDimensions();
  const view = useRef<ScrollView>(null);
  const offset = useRef(0);
  // While the pages are being turned for the client, those that pass by are none they swiped to.
  const isLed = useRef(false);
  const [rests, setRests] = useState(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A busy device can take a while before the pages leave the one they are turned from.
  const start = useRef({ page, patience: 0 });

  const noteSwipe = () => {
    const nearest = Math.round(offset.current / width);
    if (nearest !== page && children[nearest]) onSwipe(nearest);
  };
  const waitForRest = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => setRests((count) => count + 1), 200);
  };
  const endLead = useEffectEvent(() => {
    const place = offset.current / width;
    // On a busy device the pages can stand still on their way.
    if (Math.abs(place - Math.round(place)) * width > 1) return waitForRest();
    const { current } = start;
    if (Math.round(place) === current.page && current.page !== page && current.patience > 0) {
      current.patience -= 1;
      return waitForRest();
    }
    isLed.current = false;
    // The client may have taken hold of the pages on their way.
    noteSwipe();
  });
  const lead = useEffectEvent((animated: boolean) => {
    const target = width * page;
    isLed.current = Math.abs(offset.current - target) > 1;
    start.current = { page: Math.round(offset.current / width), patience: 5 };
    view.current?.scrollTo({ x: target, animated });
  });

  useEffect(() => endLead(), [rests]);
  const follow = useEffectEvent(() => {
    // Pages that are on their way to another one are turned back, too.
    if (isLed.current || Math.round(offset.current / width) !== page) lead(true);
  });
  useEffect(() => follow(), [page]);
  useEffect(() => {
    isLed.current = true;
    // The pages need a moment to take their new width.
    const timer = setTimeout(() => lead(false), 50);
    return () => clearTimeout(timer);
  }, [width]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
    position?.setValue(offset.current / width);
    if (!isLed.current) return noteSwipe();
    waitForRest();
  };

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      scrollEnabled={!isLocked}
      keyboardShouldPersistTaps="handled"
      bounces={false}
      style={endsAtEdges}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={scrolled}
      {...(holdsTexts && scrolledByKey)}
    >
      {children.map((child, index) => (
        <Page key={child.key} width={width} isShown={index === page}>
          {child}
        </Page>
      ))}
    </ScrollView>
  );
}

type PageProps = { width: number; isShown: boolean; children: ReactElement };

/** Neither screen readers nor the Tab key reach a page that is out of sight. */
function Page({ width, isShown, children }: PageProps) {
  const view = useRef<View>(null);
  useInert(view, !isShown);
  return (
    <View
      ref={view}
      style={[{ width }, styles.page]}
      accessibilityElementsHidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
    >
      {children}
    </View>
  );
}

// In a browser the scroll view lays a column around each page.
const styles = StyleSheet.create({ page: Platform.OS === 'web' ? { flex: 1 } : {} });
