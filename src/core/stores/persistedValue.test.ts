import { persistedValue } from './persistedValue';

test('changes made before the value has been read are made to what was kept, which is read once', async () => {
  let answer: (kept: string[]) => void = () => undefined;
  const load = jest.fn(() => new Promise<string[]>((resolve) => (answer = resolve)));
  const save = jest.fn(async () => undefined);
  const terms = persistedValue<string[]>({ initial: [], load, save });
  terms.change((list) => ['new', ...list]);
  terms.load();
  expect(terms.get()).toEqual(['new']);
  expect(save).not.toHaveBeenCalled();
  answer(['old']);
  await Promise.resolve();
  await Promise.resolve();
  terms.change((list) => list.slice(0, 1));
  expect(load).toHaveBeenCalledTimes(1);
  expect(save.mock.calls).toEqual([[['new', 'old']], [['new']]]);
});
