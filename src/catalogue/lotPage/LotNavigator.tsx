import { useEffect, useRef } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import type { PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { color, colorToText } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

/** The way that the client has just gone. The lot that comes has a page, and buttons, of its own. */
let lastTurn: -1 | 1 | undefined;

const noteTurn = (direction: -1 | 1) => void (lastTurn = direction);

/** Leaves the keyboard at the way that was taken, or at the other one where that has ended. */
function keepFocus(previous: View | null, next: View | null) {
  const way = lastTurn === 1 ? (next ?? previous) : (previous ?? next);
  const isTurn = lastTurn !== undefined;
  lastTurn = undefined;
  if (isTurn && Platform.OS === 'web' && document.activeElement === document.body) way?.focus();
}

type LotNavigatorProps = {
  lotNumber: string;
  hasPrevious: boolean;
  hasNext: boolean;
  changePage: (animation: PageAnimation, direction: -1 | 1) => void;
  /** The lot is not offered any more. */
  disabled?: boolean;
  hideLotNumbers?: boolean;
};

const animationDuration = 375;

/** Leads to the lots before and after the one on the page. */
export function LotNavigator(props: LotNavigatorProps) {
  const { lotNumber, hasPrevious, hasNext, changePage, disabled, hideLotNumbers } = props;
  const previous = useRef<View>(null);
  const next = useRef<View>(null);
  useEffect(() => keepFocus(previous.current, next.current), []);
  const turn = (direction: -1 | 1) => {
    noteTurn(direction);
    const animationType = direction === 1 ? 'slideInRight' : 'slideInLeft';
    changePage({ animationType, animationDuration }, direction);
  };
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        {hasPrevious && (
          <Touchable hitSlop={8} style={styles.link} ref={previous} onPress={() => turn(-1)}>
            <Image source={images.previousLotArrow} />
            <LinkText>{StringConstants.previous()}</LinkText>
          </Touchable>
        )}
      </View>
      <AppText
        h2
        role="heading"
        font="MercuryDisplaySemiBold"
        color={disabled ? color.black60 : color.black90}
      >
        {hideLotNumbers ? '' : lotNumber}
      </AppText>
      <View style={[styles.side, styles.right]}>
        {hasNext && (
          <Touchable hitSlop={8} style={styles.link} ref={next} onPress={() => turn(1)}>
            <LinkText>{StringConstants.next()}</LinkText>
            <Image source={images.nextLotArrow} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const LinkText = ({ children }: { children: string }) => (
  <AppText smallText color={colorToText('TransparentNavyBlue')} style={styles.text}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', marginTop: 10 },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { letterSpacing: 0.8, lineHeight: 24 },
});
