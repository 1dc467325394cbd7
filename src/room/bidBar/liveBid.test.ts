import { lotWith } from '@/auction/fixtures';
import { saleWith } from '../fixture';
import { checkIfAbsenteeBid, getButtonSideMessageAndAmount, isBidCapReached } from './liveBid';

const highBid = (amount: number) => ({ __typename: 'LotLeader', highBid: amount }) as const;
const absentee = (absenteeBidAmount: number) =>
  ({ __typename: 'AbsenteeBid', absenteeBidAmount }) as const;

it('offers the next bid, or tells what the user holds', () => {
  const offer = (facts: Parameters<typeof lotWith>[0], amount?: number, isWithYou = false) =>
    getButtonSideMessageAndAmount(lotWith({ state: 'Opened', ...facts }), amount, isWithYou);
  expect(offer({}, 500)).toEqual(['Place bid for', 500]);
  expect(offer({}, 500, true)).toEqual(['You have the bid for', 500]);
  expect(offer({ leader: highBid(900) }, 900)).toEqual(['You have the bid for', 900]);
  expect(offer({ leader: highBid(2000) }, 900)).toEqual(['Your maximum bid', 2000]);
  expect(offer({ absenteeBid: absentee(5000), currentBid: 4500 }, 4600)).toEqual([
    'Your absentee bid',
    5000,
  ]);
});

it('counts an absentee bid until the bidding has reached it', () => {
  const counts = (facts: Parameters<typeof lotWith>[0]) =>
    checkIfAbsenteeBid(lotWith({ absenteeBid: absentee(5000), state: 'Opened', ...facts }));
  expect(counts({ currentBid: 4500 })).toBe(true);
  expect(counts({ currentBid: 5000 })).toBe(false);
  expect(counts({ startingBid: 5000 })).toBe(true);
  expect(counts({ startingBid: 5500 })).toBe(false);
  expect(counts({ state: 'Closed' })).toBe(false);
});

it('stops the user at the limit', () => {
  const bidCap = {
    __typename: 'BidCap',
    amount: 1000,
    amountInUse: 600,
    isCapReached: false,
  } as const;
  const lot = lotWith({ state: 'Opened', currentBid: 300 });
  expect(isBidCapReached(saleWith({ bidCap }), lot)).toBe(false);
  expect(isBidCapReached(saleWith({ bidCap }), { ...lot, currentBid: 400 })).toBe(true);
  expect(isBidCapReached(saleWith(), { ...lot, currentBid: 400 })).toBe(false);
  const bidBefore = { ...lot, currentBid: 400, absenteeBid: absentee(400) };
  expect(isBidCapReached(saleWith({ bidCap }), bidBefore)).toBe(true);
});
