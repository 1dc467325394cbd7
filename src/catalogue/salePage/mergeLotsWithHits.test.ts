import { lotWith } from '@/auction/fixtures';
import { mergeLotsWithHits } from './mergeLotsWithHits';

const lots = [
  lotWith({ lotId: 'bowl' }),
  lotWith({ lotId: 'vase', title: 'A vase', subtitle: 'Blue' }),
  lotWith({ lotId: 'gone', withdrawn: true }),
  lotWith({ lotId: 'missed', withdrawn: true, bidPlaced: true }),
];
const hits = [
  { objectID: 'missed' },
  { objectID: 'gone' },
  { objectID: 'vase', isHidden: true, titleLocalized: { 'zh-Hans': '花瓶', fr: null } },
  { objectID: 'of another sale' },
  { objectID: 'bowl' },
];

test('the search tells which lots are listed, and the sale how they stand', () => {
  const listed = mergeLotsWithHits(hits, lots, 'zh-Cn');
  expect(listed.map(({ lotId }) => lotId)).toEqual(['missed', 'vase', 'bowl']);
  expect(listed[1]).toMatchObject({ title: '花瓶', subtitle: 'Blue', isHidden: true });
  expect(mergeLotsWithHits(hits, lots, 'fr')[1]?.title).toBe('A vase');
  expect(lots[1]?.title).toBe('A vase');
});

test('a change of one lot leaves the rows of the others alone', () => {
  const before = mergeLotsWithHits(hits, lots, 'en');
  const after = mergeLotsWithHits(hits, [{ ...lots[0]!, currentBid: 900 }, ...lots.slice(1)], 'en');
  expect(after.map((lot, index) => lot === before[index])).toEqual([true, true, false]);
  expect(after[2]?.currentBid).toBe(900);
});
