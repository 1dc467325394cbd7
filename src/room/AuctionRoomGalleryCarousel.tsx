import { Image, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { LotState } from '@/api/auction';
import { AuctionRoomStrings } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { useOrientation } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { TextButton } from '@/ui/TextButton';
import { color, colorToText, fontFamily } from '@/ui/theme';
import { LotPictures } from './LotPictures';
import type { RoomView } from './roomFacts';
import { useGalleryStyle, type SheetOffset } from './sheetMotion';

const texts = textsOf('AuctionRoomGalleryCarousel');

type AuctionRoomGalleryCarouselProps = {
  auctionId: string;
  view: RoomView;
  offset: SheetOffset;
  isOpen: boolean;
  onLearnMorePress: () => void;
};

/** The pictures of the lot, under a warning to those who may not bid yet. */
export function AuctionRoomGalleryCarousel(props: AuctionRoomGalleryCarouselProps) {
  const { auctionId, offset, isOpen } = props;
  const { enrollmentStatus, lotId, lotState, sold, withdrawn } = props.view;
  const { width } = useOrientation();
  return (
    <Animated.View style={useGalleryStyle(offset)}>
      {enrollmentStatus === 'Denied' || enrollmentStatus === 'Pending' ? (
        <View style={styles.warning}>
          <Image source={ImageTable.warning} style={styles.sign} />
          <AppText size={12}>{texts.registrationIncomplete()}</AppText>
          <TextButton
            text={texts.learnMore()}
            textStyles={styles.learnMore}
            onPress={props.onLearnMorePress}
          />
        </View>
      ) : null}
      <Pill lotState={lotState} sold={sold} />
      <LotPictures
        key={lotId}
        auctionId={auctionId}
        lotId={lotId}
        width={width}
        offset={offset}
        isOpen={isOpen}
        isDisabled={withdrawn}
      />
    </Animated.View>
  );
}

function Pill({ lotState, sold }: { lotState: LotState; sold: boolean }) {
  const isLive = lotState === 'Opened';
  const isSold = lotState === 'Closed' && sold;
  return (
    <View style={[styles.pill, isLive && styles.live, isSold && styles.sold]}>
      <AppText size={12} color={color.white}>
        {isLive ? AuctionRoomStrings.live() : isSold ? AuctionRoomStrings.soldBold() : ''}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: colorToText('FadedYellow'),
  },
  sign: { width: 20, height: 18 },
  learnMore: { fontSize: 12, fontFamily: fontFamily.bentonSansMedium, color: color.blue60 },
  pill: {
    width: 66,
    height: 26,
    marginTop: 8,
    marginLeft: 16,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  live: { width: 60, backgroundColor: color.strawberryTwo },
  sold: { backgroundColor: color.lighterTan },
});
