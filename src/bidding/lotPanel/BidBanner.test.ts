/*
 * Checks the words and colours of the banner as a pure function, without drawing it. Each case
 * changes a few facts of one base record.
 */
import { getBidBannerLabelAndColor, type BidBannerProps } from './BidBanner';

/**
 * The base is a leader at 4,000 in a timed sale with the reserve met.
 */
const banner = (facts: Partial<BidBannerProps>) =>
  getBidBannerLabelAndColor({
    bidState: 0,
    lotState: 'Published',
    auctionType: 'Timed',
    auctionMetadata: [],
    reserveMet: true,
    bidAmount: 4000,
    currentBid: 4000,
    myLatestBidAmount: 3000,
    absenteeBid: 0,
    currency: 'GBP',
    ...facts,
  });

test('the banner tells a leader how far the lead reaches', () => {
  expect(banner({ highBid: 5000 })).toEqual([
    'THE CURRENT BID IS WITH YOU UP TO 5,000 GBP',
    'PeaGreen',
  ]);
  // A maximum equal to the bid leaves no room above it, so the label says "at".
  expect(banner({ highBid: 4000 })[0]).toBe('THE CURRENT BID IS WITH YOU AT 4,000 GBP');
  const unmet = { reserveMet: false, highBid: 5000 };
  expect(banner(unmet)).toEqual(['YOUR BID IS 5,000 GBP, RESERVE NOT MET', 'SquashYellow']);
  expect(banner({ ...unmet, auctionType: 'Live' })[1]).toBe('PeaGreen');
});

test('the banner tells an equal bid that came first from a higher one', () => {
  expect(banner({ bidState: 1 })[0]).toBe('YOU HAVE BEEN OUTBID');
  // The client's 4,000 equals the current bid of 4,000, yet someone else leads.
  const equal = { bidState: 1, myLatestBidAmount: 4000 } as const;
  expect(banner(equal)[0]).toBe('THERE IS ANOTHER BID AHEAD OF YOURS');
});
