/*
 * Checks the grouping, the requested time frame and the failure path of the bid store. Grouping
 * and dates are tested as plain calls, while loading runs through the real store with only the
 * GraphQL call replaced.
 */
import type { BidsV2Item } from '@/api/myAccount';
import * as errorService from '@/core/errors/errorService';
import { failure } from '@/core/result';
import * as BidStore from './bidStore';
import * as graphqlClient from './graphqlClient';

const reported = jest.spyOn(errorService, 'captureException').mockImplementation(() => {});

const bid = (auctionId: string, accountId: string, bidStatus?: string, auctionName?: string) =>
  ({ auctionId, accountId, bidStatus, auctionName, auctionDates: {} }) as BidsV2Item;

it('groups bids by sale and account, those of named sales first', () => {
  const bids = [
    bid('1', 'a', 'WON'),
    bid('2', 'a', 'ACTIVE', 'Vases'),
    bid('1', 'b', 'ACTIVE'),
    bid('1', 'a', 'ACTIVE', 'Clocks'),
    bid('3', 'a'),
  ];
  const groups = BidStore.getBidsByAuction(bids, 'Active');
  // The won bid of sale 1 and account a joins the Clocks group but is filtered out; sale 3 has no
  // active bid, so its group vanishes.
  expect(groups.map(({ auction, bids }) => [auction.auctionName, bids.length])).toEqual([
    ['Vases', 1],
    ['Clocks', 1],
    [undefined, 1],
  ]);
  expect(reported).toHaveBeenCalledTimes(1);
});

it('asks for six months back and three ahead, to the last day of shorter months', () => {
  // Months count from zero, so 7 is August.
  const frame = BidStore.getTimeFrameForBidRequest(new Date(2026, 7, 31, 12));
  // Cutting at 19 characters drops the zone offset, which differs between machines.
  expect(frame.map((text) => text.slice(0, 19))).toEqual([
    '2026-02-28T12:00:00',
    '2026-11-30T12:00:00',
  ]);
});

it('ends loading when the bids cannot be had', async () => {
  jest.spyOn(graphqlClient, 'runOperation').mockResolvedValue(failure(new Error('No')));
  BidStore.getBids();
  expect(BidStore.getState().bidsLoading).toBe(true);
  await new Promise(setImmediate);
  expect(BidStore.getState()).toMatchObject({ bidsLoading: false, isError: true });
});
