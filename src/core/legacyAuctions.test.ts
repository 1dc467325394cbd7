import { combineAuctions, getMonths, mapAlgoliaToRestAuctions } from './legacyAuctions';

describe('lists of sales from two sources', () => {
  const sale = (startDate: number) => ({ startDate, startDateDisplay: startDate });
  const startsOf = (list: { startDate: number }[]) => list.map(({ startDate }) => startDate);

  it('merge what belongs between a page’s sales and keep the rest', () => {
    const { auctions, leftOver } = combineAuctions(
      true,
      [sale(10), sale(20)],
      [sale(15), sale(30)],
      9,
    );
    expect([startsOf(auctions), startsOf(leftOver)]).toEqual([[10, 15, 20], [30]]);
    expect(startsOf(combineAuctions(true, [], [sale(5), sale(1)], 9).auctions)).toEqual([1, 5]);
    expect(combineAuctions(true, [sale(10)], [sale(30)], 2).leftOver).toEqual([]);
  });

  it('take the start of live bidding for a sale without an opening', () => {
    const hit = {
      objectID: '1',
      name: 'Jewels',
      location: 'Geneva',
      state: 'Opened',
      auctionType: 'Live',
    };
    const [auction] = mapAlgoliaToRestAuctions([
      { ...hit, auctionDates: { publish: 1, liveBiddingDate: 2 } },
    ]);
    expect(auction).toMatchObject({
      startDate: 2000,
      endDate: 2000,
      auctionDates: { open: '', close: '' },
    });
  });

  it('offer the months to come or gone by', () => {
    jest.useFakeTimers({ now: new Date(2021, 10, 15) });
    const values = (type: 'futureDate' | 'pastDate', count: number) =>
      getMonths(type, count).map(({ value }) => value);
    expect(values('futureDate', 3)).toEqual(['2021-11-01', '2021-12-01', '2022-1-01']);
    expect(values('pastDate', 2)).toEqual(['2021-10-01', '2021-9-01']);
    expect(getMonths('futureDate', 1)[0]?.label).toBe('November 2021');
    expect(values('futureDate', 99)).toHaveLength(14);
  });
});
