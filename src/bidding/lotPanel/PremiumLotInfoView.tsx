/*
 * Labels a lot as premium and, for a client who may not bid on such lots yet, adds a pressable
 * link beside the label. What the press opens is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color, colorToText } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide } from '@/ui/useSideSpacing';

/**
 * Both are functions that the view calls while rendering, so the texts are not fixed when the
 * module loads.
 */
export const { premiumLot, howToBidOnPremiumLots } = textsOf('PremiumLotInfoView');

type PremiumLotInfoViewProps = {
  /** Opens the advice on bidding. */
  onPress: () => void;
  /**
   * Left out, it counts as false: the label is then an h4 with a line height of 28 and vertical
   * margins, against small text with a line height of 16.
   */
  isSmall?: boolean;
  /**
   * When true, the link is not rendered at all and the label stands alone.
   */
  isAllowedToBidOnPremiumLot: boolean;
};

/** Marks a premium lot, with a way to advice for those who may not bid on it yet. */
export function PremiumLotInfoView(props: PremiumLotInfoViewProps) {
  const { onPress, isSmall = false, isAllowedToBidOnPremiumLot } = props;
  const size = isSmall ? styles.small : styles.normal;
  return (
    <View style={[styles.row, { width: useIsWide() ? 256 : '100%' }]}>
      <AppText
        h4={!isSmall}
        smallText={isSmall}
        font="BentonSansMedium"
        color={isSmall ? color.black : colorToText('MatteGray')}
        style={[styles.name, size]}
      >
        {premiumLot()}
      </AppText>
      {!isAllowedToBidOnPremiumLot && (
        <Touchable onPress={onPress} hitSlop={8} accessibilityRole="link">
          <AppText
            smallText={isSmall}
            font="BentonSansRegular"
            color={color.blue60}
            style={[styles.link, size]}
          >
            {howToBidOnPremiumLots()}
          </AppText>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The row wraps, so a link that does not fit beside the label moves to the next line instead of
 * being squeezed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 4,
  },
  name: { marginRight: 8 },
  link: { letterSpacing: 0.5, textDecorationLine: 'underline' },
  small: { lineHeight: 16 },
  normal: { lineHeight: 28, marginVertical: 8 },
});
