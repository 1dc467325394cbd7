import type { Auction } from '@/api/auction';
import { lotWith } from '@/auction/fixtures';
import { getEntries, getPinnedIndices } from './browseLots';

it('lists the lots under their sessions, without withdrawn ones that the user has not bid on', () => {
  const lots = [
    lotWith({ lotId: 'a', withdrawn: true }),
    lotWith({ lotId: 'b', withdrawn: true, bidPlaced: true }),
    lotWith({ lotId: 'c', state: 'Opened' }),
  ];
  const sessions = [
    { id: 0, lots: [lotWith({ lotId: 'z' })] },
    { id: 1, lots },
  ] as Auction['sessions'];
  const entries = getEntries({ sessions }, new Set([0]));
  expect(entries.map(({ key }) => key)).toEqual(['Session 0', 'Session 1', 'b', 'c']);
  expect(getPinnedIndices(entries)).toEqual([3]);
  const single = getEntries({ sessions: sessions.slice(1) }, new Set([1]));
  expect(single.map(({ key }) => key)).toEqual(['b', 'c']);
});

it('pins what the list begins with while no lot is open: of several sessions, each its own name', () => {
  const sessions = [0, 1].map((id) => ({
    id,
    lots: [lotWith({ lotId: `${id}a` }), lotWith({ lotId: `${id}b` })],
  })) as Auction['sessions'];
  expect(getPinnedIndices(getEntries({ sessions }, new Set()))).toEqual([0, 3]);
  expect(getPinnedIndices(getEntries({ sessions: sessions.slice(1) }, new Set()))).toEqual([0]);
});
