import type { Auction } from '@/api/auction';
import { lotWith } from '@/auction/fixtures';
import { getEntries, getPinnedIndex } from './browseLots';
import { saleWith } from './fixture';
import { checkIfAbsenteeBid, getButtonSideMessageAndAmount, isBidCapReached } from './liveBid';
import { nextSessionString } from './nextSession';
import { createSource } from './streamSource';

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
});

it('lists the lots under their sessions, without withdrawn ones that the user has not bid on', () => {
  const lots = [
    lotWith({ lotId: 'a', withdrawn: true }),
    lotWith({ lotId: 'b', withdrawn: true, bidPlaced: true }),
    lotWith({ lotId: 'c', state: 'Opened' }),
  ];
  const sessions = [
    { id: 0, lots: [lotWith({ lotId: 'z' })] },
    { id: 1, lots },
  ] as Auction['sessions'];
  const entries = getEntries({ sessions }, new Set([0]));
  expect(entries.map(({ key }) => key)).toEqual(['Session 0', 'Session 1', 'b', 'c']);
  expect(getPinnedIndex(entries)).toBe(3);
  const single = getEntries({ sessions: sessions.slice(1) }, new Set([1]));
  expect(single.map(({ key }) => key)).toEqual(['b', 'c']);
});

it('plays the streams that it knows', () => {
  const stream = { __typename: 'liveStream', streamId: 'a&b' } as const;
  expect(createSource({ ...stream, version: 4.2 })).toMatch(/\/\?channelId=a%26b$/);
  expect(createSource({ ...stream, version: 5 })).toBeUndefined();
  expect(createSource({ ...stream, version: 3, dalsUrl: 'live.example' })).toBeUndefined();
  expect(createSource({ ...stream, version: 3, dalsUrl: 'live.example', dalsId: 'G2' })).toMatch(
    /\/en\/buy\/auction\/applivestream\?host=live.example&stream_id=G2$/,
  );
});

it('tells when the next session begins', () => {
  jest.useFakeTimers({ now: new Date('2026-03-05T09:00:00Z') });
  const say = (sessionDate?: string) =>
    nextSessionString({
      id: 1,
      sessionDate,
      lotNrRange: { __typename: 'LotsInSession', sessionId: 1, fromLotNr: 43, toLotNr: 90 },
    });
  expect(say('2026-03-05T08:59:00Z')).toBe('Session 2 will begin shortly with lot 43.');
  expect(say()).toBe('Session 2 will begin shortly with lot 43.');
  expect(say('2026-03-05T10:30:00Z')).toMatch(
    /^Session 2 will begin at \d+:\d\d [AP]M \w+ with lot 43\.$/,
  );
  expect(say('2026-03-07T10:30:00Z')).toMatch(/at MARCH \d, \d+:\d\d [AP]M /);
});
