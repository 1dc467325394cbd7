import { success } from '@/core/result';
import { createMarks, markOf } from './marks';

test('answers that come in the wrong order undo no press', async () => {
  const marks = createMarks();
  const takeOlder = marks.startReading();
  await marks.press('ring', true, async () => success(undefined));
  const takeNewer = marks.startReading();
  takeNewer(new Map([['ring', true]]));
  takeOlder(new Map([['ring', false]]));
  expect(markOf(marks.store.getState(), 'ring')).toBe(true);
});
