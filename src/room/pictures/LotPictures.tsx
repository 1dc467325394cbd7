import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Media } from '@/api/lotMedia';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { fetchLotImages } from '@/session/lotImages';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { scrolledByKey } from '@/ui/scrolledByKey';
import { endsAtEdges } from '@/ui/swiping';
import { useInert } from '@/ui/useInert';
import { generateBrightspotImageUrl } from '@/utils';
import { usePaginationStyle, useSlideStyle, type SheetOffset } from '../sheetMotion';

/** The address of every picture that there is in a size. */
const getImages = ({ images }: Media, size: string): string[] =>
  images.flatMap(
    ({ renditions }) => renditions.find(({ imageSize }) => imageSize === size)?.url ?? [],
  );

/** The pictures of one lot, whose id is the key of whoever draws them: a late answer has no reader. */
function useLotImages(auctionId: string, lotId: string): string[] {
  const [images, setImages] = useState<string[]>([]);
  useEffect(() => {
    void fetchLotImages(auctionId, lotId).then((result) => {
      if (result.ok)
        return setImages(result.value?.media ? getImages(result.value.media, 'Small') : []);
      captureException(
        result.error,
        'Error when trying to fetch images in Auction Room',
        'error',
        createTags('live', 'bidding', 'low'),
        {
          State: { auctionId, lotId },
          ...codeLocation('AuctionRoomGalleryCarousel-Calvoro', 'lot change - fetchLotImages'),
        },
      );
    });
  }, [auctionId, lotId]);
  return images;
}

type LotPicturesProps = {
  auctionId: string;
  lotId: string;
  width: number;
  offset: SheetOffset;
  /** The sheet is down: there is room to leaf through all pictures. */
  isOpen: boolean;
  isDisabled: boolean;
};

export function LotPictures(props: LotPicturesProps) {
  const { auctionId, lotId, width, offset, isOpen, isDisabled } = props;
  const images = useLotImages(auctionId, lotId);
  const [page, setPage] = useState(0);
  const slide = [styles.slide, { width }, useSlideStyle(offset)];
  const pagination = usePaginationStyle(offset);
  const pages = useRef<View>(null);
  useInert(pages, !isOpen);
  return (
    <>
      <View>
        <Animated.View
          // It stays where the others could not be had.
          style={[
            slide,
            isDisabled && styles.disabled,
            isOpen && images.length > 0 && styles.hidden,
          ]}
          pointerEvents="none"
        >
          <QuorlensImage imageUrl={generateBrightspotImageUrl('lot', lotId, 'small')} />
        </Animated.View>
        <View ref={pages} style={styles.pages} pointerEvents={isOpen ? 'auto' : 'none'}>
          <ScrollView
            {...scrolledByKey}
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={32}
            onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
            style={[endsAtEdges, !isOpen && styles.hidden]}
          >
            {images.map((url) => (
              <Animated.View key={url} style={slide}>
                <QuorlensImage imageUrl={url} />
              </Animated.View>
            ))}
          </ScrollView>
        </View>
      </View>
      {images.length > 1 ? (
        <Animated.View style={[styles.dots, pagination]}>
          {images.map((url, index) => (
            <View key={url} style={[styles.dot, index === page && styles.activeDot]} />
          ))}
        </Animated.View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  slide: { padding: 16 },
  disabled: { opacity: 0.6 },
  hidden: { opacity: 0 },
  pages: { ...StyleSheet.absoluteFill },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 24 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: color.pinkishGrayTwo },
  activeDot: { backgroundColor: color.navyBlue },
});
