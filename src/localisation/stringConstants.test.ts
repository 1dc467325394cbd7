import {
  StringConstants,
  auctionsNumber_string,
  conditionsAgreementHTML,
  getFilterTitle,
  getLocationUrlAndTimeZone,
  versionAvailableFromStore,
} from './stringConstants';
import { getWeekdayString } from './weekdays';

test('shared texts come filled', () => {
  expect(StringConstants.cancel()).toBe('Cancel');
  expect(StringConstants.filterShowAll({ title: 'Colour', quantity: 12 })).toBe(
    'Show all Colour (12)',
  );
  expect(StringConstants.lotIsNowOpenForBidding({ lotNr: 1000 })).toBe(
    'Lot 1000 is now open for bidding',
  );
  expect(StringConstants.quorlensAccountNumber()).toBe('Quorlen’s Account Number');
  expect(StringConstants.forThisBidAndAnySubsequent({ auctionName: 'A $& B' })).toBe(
    ' for any bid you place in A $& B',
  );
  expect(versionAvailableFromStore('5.2.0', true)).toBe(
    'Version 5.2.0 is available from the PlayStore',
  );
  expect([0, 1, 12].map(auctionsNumber_string)).toEqual(['0 Auctions', '1 Auction', '12 Auctions']);
});

test('a sale room has its page and the label of its zone', () => {
  expect(getLocationUrlAndTimeZone('Hong Kong')).toEqual([
    expect.stringMatching(/^https?:.*\/en\/about\/locations\/hong-kong$/),
    'HKT',
  ]);
  expect(getLocationUrlAndTimeZone('hong kong')).toEqual(['', '']);
});

test('unknown filters and dates have no text', () => {
  expect(['object', 'Object', 'constructor', ''].map(getFilterTitle)).toEqual([
    'Object / Type',
    '',
    '',
    '',
  ]);
  expect(['2024-05-12T12:00:00', '2024-05-32', ''].map(getWeekdayString)).toEqual(['Sun', '', '']);
});

test('names in the conditions sentence can neither break its markup nor its link', () => {
  expect(conditionsAgreementHTML('a1', 'Art & <Craft>', 'Terms "A/B" & more')).toBe(
    '<span class="conditions">By checking this box you agree to these ' +
      '<a href="conditions-of-sale/a1/Terms%20%22A%2FB%22%20%26%20more">Terms &quot;A/B&quot; &amp; more</a>' +
      ' for any bid you place in Art &amp; &lt;Craft&gt;.</span>',
  );
});
