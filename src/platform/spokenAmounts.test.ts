import { setPageLanguage } from './pageLanguage';
import { spoken } from './spokenAmounts';

it.each([
  ['fr', 'Enchérir à 6,500 USD', 'Enchérir à 6500 USD'],
  ['fr', 'CONTINUER\u00A0| 1,250,000\u00A0USD', 'CONTINUER\u00A0| 1250000\u00A0USD'],
  ['fr', 'Estimation: 1,000 - 2,000 EUR', 'Estimation: 1000 - 2000 EUR'],
  ['fr', 'Diamant, 2,015 carats: 500 USD', 'Diamant, 2,015 carats: 500 USD'],
  ['en', 'Place bid for 6,500 USD', 'Place bid for 6,500 USD'],
])('leaves no amount to be heard as a fraction: %s, %s', (language, text, heard) => {
  setPageLanguage(language);
  expect(spoken(text)).toBe(heard);
});
