import { getProductPinsData, getShipsFromText } from './productPins';

const nothing = {
  hasFreeShipping: false,
  isAuthenticityGuaranteed: false,
  isCertifiedPreOwned: false,
  isPrivateSale: false,
  shipsInternationally: false,
  shipping: {},
};
const newYork = { city: 'New York', state: 'NY', country: 'United States' };

test('an item is sent from its state, else its city', () => {
  expect(getShipsFromText(newYork)).toBe('Ships from NY, United States');
  expect(getShipsFromText({ ...newYork, state: '' })).toBe('Ships from New York, United States');
  expect(getShipsFromText({ country: 'France' })).toBe('Ships from France');
  expect(getShipsFromText({ city: 'New York' })).toBe('This item ships within the US');
});

test.each([
  ['nothing known', {}, []],
  [
    'free at home',
    { hasFreeShipping: true, shipping: newYork },
    ['Complimentary Shipping Within United States', 'Ships from NY, United States'],
  ],
  ['free from nowhere', { hasFreeShipping: true }, []],
  [
    'sent abroad, certified and guaranteed',
    {
      shipping: newYork,
      shipsInternationally: true,
      isAuthenticityGuaranteed: true,
      isCertifiedPreOwned: true,
    },
    [
      'International Shipping Available',
      'Authenticity Guaranteed',
      'Certified Pre-Owned, Powered by Bucherer',
    ],
  ],
  ['a private sale', { shipping: newYork, shipsInternationally: true, isPrivateSale: true }, []],
])('pins of an item: %s', (_what, facts, titles) => {
  const pins = getProductPinsData({ ...nothing, ...facts });
  expect(pins.map(({ title }) => title)).toEqual(titles);
});
