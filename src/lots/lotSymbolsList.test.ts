import { getSymbol, parseRezedaradiSymbolURLs } from './lotSymbolsList';

const parse = (file: string) => parseRezedaradiSymbolURLs([`https://house/img/${file}`])[0]!;

test('the icons of the older service name the symbols of today', () => {
  expect(parse('sign_DoubleDagger_small.png')).toBe('VATReducedRate');
  expect(parse('sign_NoReserve.png')).toBe('Reserves');
  expect(getSymbol(parse('sign_Diamond_small.png'))?.id).toBe('InBondAvailableDutyPaid');
  expect(getSymbol(parse('sign_Sigma_small.png'))?.name).toBe('Sigma');
  expect(getSymbol(parse('DoubleDagger_small.png'))).toBeUndefined();
  for (const file of ['', 'sign_.png', 'sign__small.png']) {
    expect(getSymbol(parse(file))).toBeUndefined();
  }
  expect(parseRezedaradiSymbolURLs()).toEqual([]);
});
