import * as Environment from '@/core/settings/environment';
import { getAppVersion } from '@/utils';
import { autoChargePageUrl, toSaleLocation } from './autoCharge';

it('asks for a payment method for the city’s sales, with the tested form in test builds', () => {
  const url = autoChargePageUrl(toSaleLocation('Hong Kong'), '400101', '12');
  const site = Environment.getNewContentURL();
  const redirect = Environment.getRedirectURL();
  expect(url).toMatch(/&version=[0-9a-f]{40}$/);

  jest.spyOn(Environment, 'isStaging').mockReturnValue(false);
  expect(autoChargePageUrl('HONG_KONG', '400101', '12')).toBe(url.replace(/&version=.*/, ''));
  expect(autoChargePageUrl('HONG_KONG', '400101')).toBe(
    `${site}/buy/register?saleLocation=HONG_KONG&accountId=400101&app=true&origin=place-bid` +
      `&redirect=${redirect}&app_version=ios-${getAppVersion}-store`,
  );
});
