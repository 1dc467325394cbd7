import * as Environment from '@/core/settings/environment';
import { reviewModalShowAgain, viewsTimestampsForReviewModal } from '@/core/storageKeys';
import { getItem, removeItem } from '@/platform/keyValueStore';
import { reactivePushOpened } from './pushes/feedPushes';
import {
  checkViewsForReviewEngagemtDisplay as hasViews,
  getIsAppInstalledLongerThenTwoWeeks as isInstalledLong,
  incrementEngagementViews as view,
  mayAskForReview as mayAsk,
  neverAskForReviewAgain,
  setReviewModalShowAgain as putOff,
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

it('asks for a review once more half a year after it was put off, and never after an answer', async () => {
  for (let count = 0; count < 5; count += 1) view();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await mayAsk()).toBe(false);
  await putOff();
  expect(await inDays(180, mayAsk)).toBe(false);
  expect(await inDays(185, mayAsk)).toBe(true);
  reactivePushOpened.set(true);
  expect(await inDays(185, mayAsk)).toBe(false);
  reactivePushOpened.set(false);
  await putOff();
  expect(await inDays(400, mayAsk)).toBe(false);
  await removeItem(reviewModalShowAgain);
  neverAskForReviewAgain();
  expect(await inDays(400, mayAsk)).toBe(false);
});
