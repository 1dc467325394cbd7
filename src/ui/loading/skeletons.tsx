import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { isTablet } from '@/core/devices';
import { isWide, useIsWide, useSideSpacing } from '../useSideSpacing';
import { ShimmerBox } from './ShimmerBox';

const times = (count: number) => Array.from({ length: count }, (_, index) => index);

export const AuctionCellPlaceholder = () => (
  <ShimmerBox empty style={{ flex: isTablet ? 1 : undefined }}>
    <ShimmerBox style={{ height: 182, width: '100%' }} />
    <ShimmerBox style={{ height: 12, width: '65%', marginTop: 4 }} />
    <ShimmerBox style={{ height: 16, width: '35%', marginTop: 10 }} />
  </ShimmerBox>
);

const spacer = <View style={{ width: 16, height: 18 }} />;

export const AuctionsListItemPlaceholder = () =>
  isTablet ? (
    times(5).map((row) => (
      <View key={row} style={{ flexDirection: 'row', padding: 8, marginBottom: 10 }}>
        <AuctionCellPlaceholder />
        {spacer}
        <AuctionCellPlaceholder />
      </View>
    ))
  ) : (
    <View style={{ padding: 8, marginBottom: 16 }}>
      {times(4).map((cell) => (
        <Fragment key={cell}>
          {cell > 0 && spacer}
          <AuctionCellPlaceholder />
        </Fragment>
      ))}
    </View>
  );

function LotRowPlaceholder() {
  const isRoomy = useIsWide();
  const side = isRoomy ? 113 : 80;
  return (
    <ShimmerBox empty style={styles.lotRow}>
      <ShimmerBox style={{ width: side, height: side, marginRight: 12 }} />
      <ShimmerBox empty style={{ flex: 1, justifyContent: isRoomy ? 'center' : 'flex-start' }}>
        <ShimmerBox style={{ height: 16, width: '100%', marginTop: 5 }} />
        <ShimmerBox style={{ height: 16, width: '100%', marginTop: 5 }} />
        <ShimmerBox style={{ height: 12, width: '60%', marginTop: 5 }} />
      </ShimmerBox>
    </ShimmerBox>
  );
}

const sideMargin = 108;

export const AuctionDetailsPlaceholder = () => (
  <ShimmerBox empty style={styles.page}>
    <ShimmerBox style={{ height: 139 }} />
    <ShimmerBox empty style={[{ flex: 1 }, useSideSpacing(sideMargin).margin]}>
      <ShimmerBox style={{ height: 11, width: 230, marginTop: 8 }} />
      <ShimmerBox style={{ height: 16, width: '60%', marginTop: 8 }} />
      <ShimmerBox empty style={{ flexDirection: 'row', marginTop: 8 }}>
        <ShimmerBox style={{ height: 28, width: 175, marginRight: 16 }} />
        <ShimmerBox style={{ height: 28, flex: 1, maxWidth: 148 }} />
      </ShimmerBox>
      <ShimmerBox empty style={{ marginTop: 32 }}>
        <ShimmerBox style={{ height: 14, width: 50, marginBottom: 8 }} />
        {times(4).map((row) => (
          <LotRowPlaceholder key={row} />
        ))}
      </ShimmerBox>
    </ShimmerBox>
  </ShimmerBox>
);

export function LotDetailPlaceholder() {
  const { width } = useWindowDimensions();
  const [paddingTop, carouselHeight] = isWide(width)
    ? [20, width - 2 * sideMargin - 51]
    : [16, 345];
  return (
    <ShimmerBox empty style={[styles.page, useSideSpacing(sideMargin).padding, { paddingTop }]}>
      <ShimmerBox style={{ height: carouselHeight }} />
      <ShimmerBox empty style={styles.lotNavigation}>
        {[70, 30, 70].map((width, index) => (
          <ShimmerBox key={index} style={{ height: 32, width }} />
        ))}
      </ShimmerBox>
      {(['100%', '100%', '30%'] as const).map((width, index) => (
        <ShimmerBox key={index} style={{ height: 20, width, marginTop: 9 }} />
      ))}
      <ShimmerBox style={{ height: 12, width: '50%', marginTop: 8 }} />
      <ShimmerBox style={{ height: 48, borderRadius: 5, marginTop: 17 }} />
      <ShimmerBox style={{ height: 24, width: 180, marginTop: 32, marginBottom: 16 }} />
      <ShimmerBox empty>
        {times(8).map((line) => (
          <ShimmerBox key={line} style={{ height: 12, marginTop: 8 }} />
        ))}
      </ShimmerBox>
    </ShimmerBox>
  );
}

export const QuorlensImagePlaceholder = () => <ShimmerBox style={{ flex: 1 }} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorPalette.white },
  lotRow: { flexDirection: 'row', paddingTop: 24, paddingBottom: 8 },
  lotNavigation: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: 32,
    marginTop: 16,
    marginBottom: 3,
  },
});
