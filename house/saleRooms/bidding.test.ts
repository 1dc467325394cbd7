import type { Lot } from '../store/types';
import { settle } from './book';
import { heard, openSale, priceOf } from './fixture';

const consignorBids = { metadata: [{ key: 'consignorBidsEnabled', value: 'true' }] };

describe('maxima of a timed lot', () => {
  test.each([
    {
      name: 'a lone bid costs the starting bid, whatever its maximum',
      bids: [['ann', 800, 'BidWithYou']],
      steps: [['ann', 100]],
    },
    {
      name: 'a higher maximum takes over one step above the lower one',
      bids: [
        ['ann', 800, 'BidWithYou'],
        ['bob', 2000, 'BidWithYou'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 850],
      ],
    },
    {
      name: 'a lower maximum is answered one step above it',
      bids: [
        ['ann', 2000, 'BidWithYou'],
        ['bob', 800, 'BidBelowHighBid'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 800],
        ['ann', 850],
      ],
    },
    {
      name: 'of equal maxima the earlier one wins at the same price',
      bids: [
        ['ann', 800, 'BidWithYou'],
        ['bob', 800, 'BidAgainstYou'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 800],
        ['ann', 800],
      ],
    },
    {
      name: 'an answer never goes above its maximum',
      bids: [
        ['ann', 1000, 'BidWithYou'],
        ['bob', 950, 'BidBelowHighBid'],
        ['cat', 1100, 'BidWithYou'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 950],
        ['ann', 1000],
        ['cat', 1100],
      ],
    },
    {
      name: 'a raise by the leader does not move the price',
      bids: [
        ['ann', 500, 'BidWithYou'],
        ['ann', 900, 'BidWithYou'],
        ['ann', 900, 'BidWithYou'],
        ['ann', 600, 'Bid amount must be higher than the high bid'],
        ['bob', 800, 'BidBelowHighBid'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 800],
        ['ann', 850],
      ],
    },
    {
      name: 'the price jumps to the reserve once a maximum reaches it',
      lot: { reserve: 1500 },
      bids: [
        ['ann', 400, 'BidWithYou'],
        ['bob', 1400, 'BidWithYou'],
        ['bob', 1800, 'BidWithYou'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 450],
        ['bob', 1500],
      ],
    },
    {
      name: 'the consignor bids up to the reserve, and not the reserve itself',
      sale: consignorBids,
      lot: { reserve: 500 },
      bids: [
        ['ann', 200, 'BidBelowHighBid'],
        ['bob', 450, 'BidAgainstYou'],
        ['cat', 900, 'BidWithYou'],
      ],
      steps: [
        ['ann', 200],
        [undefined, 250],
        ['bob', 450],
        [undefined, 450],
        ['cat', 500],
      ],
    },
    {
      name: 'amounts that are no step, below or at the price are not taken',
      bids: [
        ['ann', 500, 'BidWithYou'],
        ['bob', 300, 'BidBelowHighBid'],
        ['bob', 325, 'BidBelowCurrentBid'],
        ['bob', 350, 'Bid amount must be higher than current bid'],
        ['bob', 425, 'BidOffIncrement'],
        ['bob', 400.5, 'BidOffIncrement'],
        ['bob', -50, 'BidBelowCurrentBid'],
      ],
      steps: [
        ['ann', 100],
        ['bob', 300],
        ['ann', 350],
      ],
    },
  ])('$name', ({ sale, lot, bids, steps }) => {
    const room = openSale(sale, [lot ?? {}]);
    expect(bids.map(([who, amount]) => room.bid(who as string, amount as number))).toEqual(
      bids.map(([, , answer]) => answer),
    );
    expect(priceOf(room.lot)).toEqual(steps);
  });

  test('each viewer hears of the same bids in their own way', () => {
    const { auction, bid } = openSale();
    bid('ann', 800);
    bid('bob', 800);
    const members = ['currentBid', 'myBid', 'highBid', 'effectOnUser', 'bidAhead'];
    const [, ...duel] = heard(auction.events, 'ann', ...members);
    expect(duel).toEqual([
      ['BidOnLotEvent', 800, false, 800, 'HighBidWithYou', undefined],
      [
        'ReactiveBidEvent',
        800,
        true,
        800,
        'HighBidAndCurrentBidWithYou',
        'YourReactiveBidAheadOfLast',
      ],
    ]);
    expect(heard(auction.events.slice(1), 'bob', ...members)).toEqual([
      ['BidOnLotEvent', 800, true, undefined, 'CurrentBidWithYou', undefined],
      ['ReactiveBidEvent', 800, false, undefined, 'NoEffect', 'ReactiveBidAheadOfYou'],
    ]);
    expect(heard(auction.events.slice(1), undefined, ...members)).toEqual([
      ['BidOnLotEvent', 800, false, undefined, 'NoEffect', undefined],
      ['ReactiveBidEvent', 800, false, undefined, 'NoEffect', 'ReactiveBidAheadOfLast'],
    ]);
  });

  test('a maximum stays secret: nobody else hears of a raise', () => {
    const { auction, bid } = openSale();
    bid('ann', 800);
    bid('ann', 5000);
    expect(heard(auction.events, 'ann', 'highBid')).toEqual([
      ['BidOnLotEvent', 800],
      ['BidOnLotEvent', 5000],
    ]);
    expect(heard(auction.events, 'bob', 'highBid')).toEqual([['BidOnLotEvent', undefined]]);
    expect(JSON.stringify(heard(auction.events, 'bob', 'leader', 'high'))).not.toMatch(/800|ann/);
  });
});

test('a bid that comes again is one bid, told how it stands by then', () => {
  const { lot, bid, wait } = openSale();
  const told = (...bids: [who: string, amount: number][]) => bids.map((one) => bid(...one));
  expect(told(['ann', 2000], ['bob', 800], ['bob', 800])).toEqual([
    'BidWithYou',
    'BidBelowHighBid',
    'BidBelowHighBid',
  ]);
  expect(told(['bob', 2000], ['ann', 2500], ['ann', 2000], ['bob', 2000])).toEqual([
    'BidAgainstYou',
    'BidWithYou',
    'BidWithYou',
    'BidBelowHighBid',
  ]);
  const steps = priceOf(lot);
  wait(3_600_000);
  expect(told(['ann', 2500], ['bob', 800], ['bob', 900])).toEqual([
    'BidWithYou',
    'BidBelowHighBid',
    'BidOnLot in state ClosedState',
  ]);
  settle(lot);
  expect(told(['ann', 2500], ['bob', 800])).toEqual(['BidWithYou', 'BidBelowHighBid']);
  expect(priceOf(lot)).toEqual(steps);
});

test('who may not bid is told so in the words that the app knows', () => {
  const premium = { premiumClients: new Set(['bob']) };
  const { auction, bid, store, wait } = openSale({}, [premium, { withdrawn: true }, {}]);
  const [lot1, lot2, lot3] = auction.lots;
  expect(bid('stranger', 100)).toContain('User is not allowed to online bid in auction');
  auction.registrations.get('cat')!.status = 'Pending';
  expect(bid('cat', 100)).toContain('User is not allowed to online bid in auction');
  expect(bid('ann', 100, lot1)).toContain('User is not allowed to online bid on lot');
  expect(bid('bob', 100, lot1)).toBe('BidWithYou');
  expect(bid('ann', 100, lot2)).toContain('is withdrawn');
  auction.state = 'Published';
  expect(bid('ann', 100, lot3)).toContain('must be in opened state');
  auction.state = 'Opened';
  wait(3_600_000);
  expect(bid('ann', 100, lot3)).toBe('BidOnLot in state ClosedState');
  expect(store.now()).toBeGreaterThan(lot3!.closingTime!);
  auction.bidTypes.online = false;
  expect(bid('bob', 150, lot1)).toContain('User is not allowed to online bid in auction');

  const parcel = { canSellAdditional: 1 } as Lot['parcel'];
  const ahead = openSale({ type: 'Live' }, [{ state: 'Published', parcel }]);
  ahead.auction.registrations.get('ann')!.bidCap = 1000;
  expect(ahead.advance('ann', 1100)).toContain('User is not allowed to advance bid on lot');
  expect(ahead.advance('ann', 1000, 2)).toContain('has no 2 further lots');
  expect(ahead.advance('ann', 1000, 1)).toBe('BidWithYou');
});

test('a bid cap counts every leading maximum, and frees it again once it is beaten', () => {
  const { auction, bid } = openSale({}, [{}, {}]);
  const [lot1, lot2] = auction.lots;
  auction.registrations.get('ann')!.bidCap = 1000;
  expect(bid('ann', 600, lot1)).toBe('BidWithYou');
  expect(bid('ann', 450, lot2)).toContain('User is not allowed to online bid on lot');
  expect(bid('ann', 400, lot2)).toBe('BidWithYou');
  expect(bid('bob', 700, lot1)).toBe('BidWithYou');
  expect(bid('ann', 900, lot2)).toBe('BidWithYou');
});
