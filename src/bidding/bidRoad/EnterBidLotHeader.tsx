import { StyleSheet, View } from 'react-native';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { useSides } from '@/ui/useSides';
import { generateBrightspotImageUrl, isTablet } from '@/utils';
import { LotTitle, type LotNames } from './LotTitle';

export const imageSize = isTablet ? 360 : 160;

/** The lot that is bid on. */
export const EnterBidLotHeader = ({ imageId, ...names }: LotNames & { imageId: string }) => (
  <View style={[styles.block, useSides().margin]}>
    <View style={styles.picture}>
      <QuorlensImage imageUrl={generateBrightspotImageUrl('lot', imageId, 'small')} />
    </View>
    <LotTitle {...names} />
  </View>
);

const styles = StyleSheet.create({
  block: { marginVertical: 16, gap: 16 },
  picture: { width: imageSize, height: imageSize, alignSelf: 'center' },
});
