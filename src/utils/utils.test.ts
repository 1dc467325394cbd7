import { getAuctionLotListLayoutProvider, getQuorlensConstants } from '.';

it('gives a list of lots its rows and their heights', () => {
  const heightsOf = (state: string) => {
    const layout = getAuctionLotListLayoutProvider(true, state, 200, 10);
    return [0, 5].map((index) => layout.getSize(layout.getLayoutTypeForIndex(index)).height);
  };
  expect(heightsOf('Opened')).toEqual([397, 138]);
  expect(heightsOf('Closed')).toEqual([250, 138]);
});

it('knows the departments and places to refine by, and nothing else', () => {
  expect(getQuorlensConstants('department')).toHaveLength(68);
  expect(getQuorlensConstants('location')[2]).toEqual({ value: 'hong-kong', label: 'Hong Kong' });
  expect(getQuorlensConstants('futureDate')).toEqual([]);
});
