/*
 * Shows the lot's picture, centred, above its title. Whatever else the caller passes goes on to
 * LotTitle untouched.
 */
import { StyleSheet, View } from 'react-native';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { useIsWide, useSideSpacing } from '@/ui/useSideSpacing';
import { generateBrightspotImageUrl } from '@/utils';
import { LotTitle, type LotNames } from './LotTitle';

/** The lot that is bid on. */
export function EnterBidLotHeader({ imageId, ...names }: LotNames & { imageId: string }) {
  // One number serves as width and height, which keeps the frame square: 360 in a wide layout, 160
  // otherwise.
  const size = useIsWide() ? 360 : 160;
  return (
    <View style={[styles.block, useSideSpacing().margin]}>
      <View style={[styles.picture, { width: size, height: size }]}>
        <QuorlensImage imageUrl={generateBrightspotImageUrl('lot', imageId, 'small', 'primary')} />
      </View>
      <LotTitle {...names} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: 16, gap: 16 },
  picture: { alignSelf: 'center' },
});
