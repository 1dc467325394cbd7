import * as Environment from '@/core/settings/environment';
import { viewsTimestampsForReviewModal } from '@/core/storageKeys';
import { getItem } from '@/platform/keyValueStore';
import {
  checkViewsForReviewEngagemtDisplay as hasViews,
  getIsAppInstalledLongerThenTwoWeeks as isInstalledLong,
  incrementEngagementViews as view,
} from './reviewConditions';

const inDays = async <Answer>(days: number, ask: () => Promise<Answer>) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + days * 86_400_000);
  const answer = await ask();
  clock.mockRestore();
  return answer;
};

beforeEach(() => jest.spyOn(Environment, 'isStaging').mockReturnValue(false));

it('counts the five latest views, also those made at once', async () => {
  for (let count = 0; count < 4; count += 1) view();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await hasViews()).toBe(false);
  view();
  view();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(JSON.parse((await getItem(viewsTimestampsForReviewModal))!)).toHaveLength(5);
  expect(await inDays(14.5, hasViews)).toBe(true);
  expect(await inDays(15.1, hasViews)).toBe(false);
});

it('counts from its first question on how long the app is installed', async () => {
  expect(await isInstalledLong()).toBe(false);
  expect(await inDays(14.5, isInstalledLong)).toBe(false);
  expect(await inDays(15.1, isInstalledLong)).toBe(true);
});
