import { getCreationDateOrCircaYearRange, getDimensionObject } from './lotFacts';

it.each([
  [{ from: -500, to: -300 }, '500 BC — 300 BC'],
  [{ from: 1850, to: 0 }, '1850'],
  [{ from: '1850-03-01 AD', to: '0044-03-15 BC' }, 'Mar 1850 — Mar 0044 BC'],
])('writes when %j was made: %s', (range, text) => {
  expect(getCreationDateOrCircaYearRange(undefined, range)).toBe(text);
});

it('reads the size of a lot only where it is to be shown in a room', () => {
  const metadata = [
    { inputType: 'Dimension', key: 'Width', values: [{ primary: '30.5', secondary: 'cm' }] },
  ];
  expect(getDimensionObject([{ object: { enableAr: true, metadata } }])).toEqual({
    enableAr: true,
    width: 30.5,
    widthUnit: 'cm',
  });
  expect(getDimensionObject([{ object: { enableAr: false, metadata } }])).toEqual({
    enableAr: false,
  });
  expect(getDimensionObject([]).enableAr).toBeUndefined();
});
