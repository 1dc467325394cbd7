import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToText } from '@/ui/theme';
import {
  canBidQuickly,
  getNextQuickBid,
  isBarred,
  isBiddingClosed,
  placeBidTitle,
  type BidOffer,
} from './bidOffer';
import { PlaceBidButton } from './PlaceBidButton';
import { QuickBidButton, useQuickBidWidth } from './QuickBidButton';
import { useSlide } from './useSlide';

type QuickBidPanelProps = BidOffer & {
  /** Hears the title of the button. */
  onBidPress: (title: string) => void;
  /** Places a bid of this amount at once, and settles when the client has been told of it. */
  onQuickBid: (amount: number) => Promise<void>;
};

/**
 * What the client can do about a lot: choose a maximum or, when outbid, answer with one slide. The
 * button for a maximum stays the same one beside the slide, so that it keeps the focus.
 */
export function QuickBidPanel({ onBidPress, onQuickBid, ...offer }: QuickBidPanelProps) {
  const [width, setWidth] = useState(0);
  const nextBid = getNextQuickBid(offer);
  const slide = useSlide(nextBid, width - useQuickBidWidth(), onQuickBid);
  const hasSlide = nextBid > 0 && canBidQuickly(offer);
  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {hasSlide && (
        <QuickBidButton slide={slide} currency={offer.sale.currency ?? ''} width={width} />
      )}
      <PlaceBidButton
        title={placeBidTitle(offer).toUpperCase()}
        onBidPress={onBidPress}
        disabled={isBarred(offer) || isBiddingClosed(offer)}
        isHidden={hasSlide && slide.isSliding}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    width: '100%',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colorToText('Black20'),
  },
});
