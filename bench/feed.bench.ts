import { signIn } from '../e2e/signIn';
import { turnWheel } from '../e2e/turnWheel';
import { onStage } from './onStage';
import { heapOf, scrollThrough, slowDown } from './scrolling';

const rows = ['FeedPostHeader', 'AggregatedFeedPostItem', 'AuctionsCard']
  .map((part) => `[data-testid="FeedScreenComponent"] [data-testid="${part}"]`)
  .join();
const groupsOfPage = 25;

export const run = onStage('feed', async ({ page, house }) => {
  let pages = 0;
  page.on('response', (answer) => {
    if (answer.request().postData()?.includes('GetAggregatedFeedActivities')) pages += 1;
  });
  await page.goto(house);
  await signIn(page, 'Aurelian Thistlewick');
  await page.getByTestId('FeedSnippet').getByText('View All').click();
  await page.locator(rows).first().waitFor();
  // One page was for the row on For You.
  const groups = () => (pages - 1) * groupsOfPage;
  const readUntil = async (count: number) => {
    await turnWheel(page, 8000, async () => groups() >= count, `${count} groups are loaded`);
    await page.waitForTimeout(1000);
  };

  const devtools = await page.context().newCDPSession(page);
  await readUntil(50);
  const early = await heapOf(devtools);
  await slowDown(devtools);
  const { smoothness } = await scrollThrough(page, devtools, rows, 'groups of My Feed');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await readUntil(300);
  const late = await heapOf(devtools);

  return [
    ...smoothness,
    {
      name: `My Feed: memory after 300 groups, ${(late / 1e6).toFixed(0)} MB`,
      value: late / early,
      unit: 'times',
      ratioTo: `${(early / 1e6).toFixed(0)} MB after 50`,
      aim: '1.2 or less',
    },
  ];
});
