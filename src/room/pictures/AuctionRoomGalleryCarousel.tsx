import { Image, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isNotApproved } from '@/auction/bidding';
import { textsOf } from '@/localisation/translations';
import { useOrientation } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { TextButton } from '@/ui/buttons/TextButton';
import { ImageTable } from '@/ui/images';
import { color, colorToText, fontFamily } from '@/ui/theme';
import type { RoomView } from '../roomFacts';
import { useGalleryStyle, type SheetOffset } from '../sheetMotion';
import { LotPictures } from './LotPictures';
import { LivePill, SoldPill } from './LotPills';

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
      {isNotApproved(enrollmentStatus) ? (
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
      <View style={styles.pill}>
        {lotState === 'Opened' ? <LivePill /> : null}
        {lotState === 'Closed' && sold ? <SoldPill /> : null}
      </View>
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
  pill: { height: 26, marginTop: 8, marginLeft: 16, alignItems: 'flex-start' },
});
