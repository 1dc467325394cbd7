import { fetchMarketingFlag } from '@/analytics/braze';
import { setItem } from '@/platform/keyValueStore';
import { dismissBanner, marketingBanner, readMarketingBanner } from './appBanner';

jest.mock('@/analytics/braze', () => ({ fetchMarketingFlag: jest.fn() }));

const own = 'default_banner_id';
const answer = (properties?: object) =>
  jest.mocked(fetchMarketingFlag).mockResolvedValue({ enabled: Boolean(properties), properties });
const announced = () => readMarketingBanner().then(marketingBanner.get);
const shown = async () => (await announced())?.bannerId;

beforeEach(() => setItem('dismissedBannerIds', '[]'));

test('what the service leaves out comes from the announcement of our own', async () => {
  answer({ message: 'Hello' });
  expect(await announced()).toMatchObject({
    message: 'Hello',
    underlinedMessage: 'Learn More',
    bannerId: own,
  });
  answer({ forceHideBanner: 'True' });
  expect(await shown()).toBe(own);
  answer({ forceHideBanner: 'true' });
  expect(await shown()).toBeUndefined();
});

test('a banner that was closed stays closed, whatever the service answers; a new one is shown', async () => {
  answer();
  expect(await shown()).toBe(own);
  await dismissBanner(own);
  expect(await shown()).toBeUndefined();
  jest.mocked(fetchMarketingFlag).mockRejectedValue(new Error('Down'));
  expect(await shown()).toBeUndefined();
  answer({ bannerId: 'autumn' });
  expect(await shown()).toBe('autumn');
  await dismissBanner('autumn');
  answer();
  expect(await shown()).toBeUndefined();

  await setItem('dismissedBannerIds', 'damaged');
  expect(await shown()).toBe(own);
});
