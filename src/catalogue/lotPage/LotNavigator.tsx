import { Image, StyleSheet, View } from 'react-native';
import type { PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { color, colorToText } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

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
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        {hasPrevious && (
          <Touchable
            hitSlop={8}
            style={styles.link}
            onPress={() => changePage({ animationType: 'slideInLeft', animationDuration }, -1)}
          >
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
          <Touchable
            hitSlop={8}
            style={styles.link}
            onPress={() => changePage({ animationType: 'slideInRight', animationDuration }, 1)}
          >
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
