import { lotStatus } from './lotStatus';

const hour = 3_600_000;
const at = (time: number) => new Date(Date.now() + time).toISOString();
const sale = (state: 'Opened' | 'Closing' | 'Closed' | 'Published', end?: string) =>
  ({ state, auctionDates: { end } }) as Parameters<typeof lotStatus>[0];
const lot = (
  state: 'Published' | 'Extended' | 'Closed',
  closingTime?: string,
  withdrawn = false,
) => ({ state, closingTime, withdrawn });
const countdown = (label: string, fallback: string) => ({ kind: 'countdown', label, fallback });

const closingTime = at(hour);

it.each([
  ['closed', sale('Closed'), undefined, { first: 'Auction Closed' }],
  ['not open yet', sale('Published', at(hour)), undefined, undefined],
  [
    'open for days',
    sale('Opened', at(30 * hour)),
    undefined,
    { first: '1 Day', second: 'Left to Bid' },
  ],
  [
    'in its last day',
    sale('Opened', at(5 * hour)),
    undefined,
    countdown('Lots Begin Closing In', 'Auction Closing'),
  ],
  [
    'late in closing',
    sale('Opened', at(-50 * hour)),
    undefined,
    countdown('Lots Begin Closing In', 'Auction Closing'),
  ],
  ['open without an end', sale('Opened'), undefined, undefined],
  [
    'closing',
    sale('Closing'),
    lot('Published', closingTime),
    countdown('Lot Closes in', 'Lot is closing'),
  ],
  [
    'bid on late',
    sale('Closing'),
    lot('Extended', closingTime),
    countdown('Bidding Extended', 'Lot is closing'),
  ],
  [
    'closing, the lot reopened for a day',
    sale('Closing'),
    lot('Published', at(25 * hour)),
    { first: '1 Day', second: 'Left to Bid' },
  ],
  [
    'open for days, the lot reopened for minutes',
    sale('Opened', at(72 * hour)),
    lot('Published', closingTime),
    countdown('Lot Closes in', 'Lot is closing'),
  ],
  ['closing at no known time', sale('Closing'), lot('Published'), undefined],
  ['closing, the lot closed', sale('Closing'), lot('Closed', closingTime), undefined],
  ['open, the lot closed', sale('Opened', at(30 * hour)), lot('Closed'), undefined],
  [
    'open, the lot withdrawn',
    sale('Opened', at(30 * hour)),
    lot('Published', closingTime, true),
    undefined,
  ],
])('says what is true of a sale that is %s', (_, auction, shown, status) => {
  if (status) expect(lotStatus(auction, shown)).toMatchObject(status);
  else expect(lotStatus(auction, shown)).toBeUndefined();
});
