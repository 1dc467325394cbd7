import { ImageBackground, StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { color } from '@/ui/theme';

/** Keeps clients from taking the house's trials for sales. */
export const TestAuctionBanner = ({ isTestAuction }: { isTestAuction: boolean }) =>
  isTestAuction ? (
    <ImageBackground source={images.testAuctionGradient} resizeMode="stretch" style={styles.band}>
      <AppText color={color.white} style={styles.text}>
        Test auction
      </AppText>
    </ImageBackground>
  ) : null;

const styles = StyleSheet.create({
  band: { height: 40, width: '100%', justifyContent: 'center', paddingLeft: 10 },
  text: { fontWeight: '500', letterSpacing: 0.5 },
});
