import {
  currencyForConversion,
  getConvertedAmount,
  getConvertedAmountWithCurrency,
  getConvertedEstimates,
} from './currency';

const rates = {
  rates: [
    { currency: 'USD', rate: 1.2837 },
    { currency: 'IDR', rate: 15000 },
    { currency: 'EUR', rate: 1.13 },
  ],
};

afterEach(() => currencyForConversion.set(undefined));

test.each([
  ['USD', 999, 1282],
  ['EUR', 100, 112],
  ['IDR', 200000, 3000000000],
  ['XYZ', 100, undefined],
  [undefined, 100, undefined],
])('in %s, %d become %p', (currency, amount, converted) => {
  currencyForConversion.set(currency);
  expect(getConvertedAmount(amount, rates)).toBe(converted);
});

test('a missing estimate counts as nothing', () => {
  expect(getConvertedEstimates({ uponRequestOnly: true }, rates)).toBeUndefined();
  currencyForConversion.set('EUR');
  expect(getConvertedEstimates({ high: 200, uponRequestOnly: true }, rates)).toEqual({
    low: 0,
    high: 225,
    uponRequestOnly: false,
  });
});

test('an amount is converted beside another currency only', () => {
  currencyForConversion.set('USD');
  expect(getConvertedAmountWithCurrency(10000, rates, 'GBP')).toBe('12,837 USD');
  expect(getConvertedAmountWithCurrency(10000, rates, 'USD')).toBeUndefined();
  expect(getConvertedAmountWithCurrency(10000, undefined, 'GBP')).toBeUndefined();
  expect(getConvertedAmountWithCurrency(10000, { rates: [] }, 'GBP')).toBeUndefined();
});
