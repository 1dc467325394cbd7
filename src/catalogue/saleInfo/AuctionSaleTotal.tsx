import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { useIsLoggedIn } from '@/session/auth';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

export const { saleTotalText } = textsOf('AuctionSaleTotal');

/** What a closed sale has fetched, laid over its picture. Only clients who are signed in may know. */
export const AuctionSaleTotal = ({ saleTotal }: { saleTotal: string }) =>
  useIsLoggedIn() ? (
    <View style={styles.column} accessibilityLabel="Sale total">
      <AppText h2 font="MercuryDisplayRoman" color={color.white}>
        {saleTotalText()}
      </AppText>
      <AppText h1 font="BentonSansBook" color={color.white}>
        {saleTotal}
      </AppText>
    </View>
  ) : null;

/** The picture at the head of a sale's page, with room for the sale total over it. */
export const saleTotalStyles = StyleSheet.create({
  picture: { height: 140, width: '100%', marginBottom: 16 },
  band: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.transparentBlack,
  },
});

const styles = StyleSheet.create({ column: { alignItems: 'center' } });
