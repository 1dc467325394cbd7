import { Platform } from 'react-native';
import { setPageLanguage } from './pageLanguage';
import { spoken } from './spokenAmounts';

it.each([
  ['Place bid for 6,500 USD', 'Place bid for 6500 USD'],
  ['CONTINUER\u00A0| 1,250,000\u00A0USD', 'CONTINUER\u00A0| 1250000\u00A0USD'],
  ['Estimate: 1,000 - 2,000 EUR', 'Estimate: 1000 - 2000 EUR'],
  ['您以1,000HKD的出價目前領先', '您以1000HKD的出價目前領先'],
  ['Diamond, 2,015 carats: 500 USD', 'Diamond, 2,015 carats: 500 USD'],
])('leaves no amount to be heard as a fraction: %s', (text, heard) => {
  expect(spoken(text)).toBe(heard);
});

it.each([
  ['en', '6,500 USD'],
  ['fr', '6500 USD'],
])('goes by the language of the page in browsers: %s', (language, heard) => {
  const system = jest.replaceProperty(Platform, 'OS', 'web');
  setPageLanguage(language);
  expect(spoken('6,500 USD')).toBe(heard);
  system.restore();
});
