/*
 * Covers its parent with a nearly opaque or solid layer, as the caller chooses, and centres the
 * congratulation, a paddle picture and the price on it. It holds no state: whoever renders it
 * decides when it appears and goes.
 */
import { Image, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { formatAmount } from '@/utils';

/**
 * The opacity goes into the alpha of the white background alone, so 0.99 lets a trace of the page
 * through while texts and picture stay fully opaque.
 */
type WonLotOverlayProps = { opacity: number; amount: number; currency: string };

/** Celebrates a lot that the client has just won. */
export const WonLotOverlay = ({ opacity, amount, currency }: WonLotOverlayProps) => (
  <View style={[styles.overlay, { backgroundColor: `rgba(255, 255, 255, ${opacity})` }]}>
    <AppText h1 font="MercuryDisplaySemiBold" color={color.darkTan} style={styles.title}>
      {`${StringConstants.youHaveWon()}!`}
    </AppText>
    <Image source={ImageTable.winningPaddle} tintColor={color.black} />
    <AppText h3 font="MercuryDisplayRoman" style={{ marginVertical: 16 }}>
      {`${StringConstants.youHaveTheHighestBid()}:`}
    </AppText>
    <AppText size={36} font="BentonSansMedium" color={color.darkTan}>
      {`${formatAmount(amount)} ${currency}`}
    </AppText>
  </View>
);

/**
 * Absolute filling takes the overlay out of the layout, so showing it moves nothing beneath it.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  title: { marginBottom: 8, textAlign: 'center' },
});
