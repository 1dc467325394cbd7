import { getValueOrUndefined, mergeDeep, objHasKeys } from './records';

it('merges records without touching them, and reads paths', () => {
  const first = { a: { b: 1, c: [1] }, d: 1 };
  expect(mergeDeep(first, { a: { c: [2] }, d: { e: 1 } })).toEqual({
    a: { b: 1, c: [2] },
    d: { e: 1 },
  });
  expect(first).toEqual({ a: { b: 1, c: [1] }, d: 1 });
  expect(getValueOrUndefined(first, 'a.c.0')).toBe(1);
  expect(
    [
      ['a', 'b'],
      ['a', 'x'],
      ['d', 'b'],
    ].map((keys) => objHasKeys(first, keys)),
  ).toEqual([true, false, false]);
});
