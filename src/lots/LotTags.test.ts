import { lotWith } from '@/auction/fixtures';
import { getInitialLotTagsHeight } from './LotTags';

test('two tags share a row of the room kept for them', () => {
  const premium = lotWith({ premium: true, lotTags: ['NoReserve', 'Other'] });
  expect(getInitialLotTagsHeight([lotWith()])).toBe(0);
  expect(getInitialLotTagsHeight([lotWith(), premium])).toBe(56);
  expect(getInitialLotTagsHeight([premium], 10)).toBe(20);
});
