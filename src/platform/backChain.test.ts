import {
  addBackLayer,
  addBackPage,
  closeBackLayers,
  countBackSteps,
  goBack,
  isCovered,
  onBack,
} from './backChain';

it('asks the newest first, stops where a step is taken and forgets what has gone', () => {
  const asked: string[] = [];
  const ends = [
    onBack(() => asked.push('screen') > 0),
    addBackPage(() => asked.push('page')),
    addBackLayer(() => asked.push('sheet')),
    onBack(() => asked.push('watcher') < 0),
  ];
  expect(goBack()).toBe(true);
  expect(asked).toEqual(['watcher', 'sheet']);
  expect([countBackSteps(), isCovered()]).toEqual([2, true]);
  closeBackLayers();
  expect(asked.splice(2)).toEqual(['sheet']);

  ends[2]?.();
  expect([countBackSteps(), isCovered()]).toEqual([1, false]);
  ends[1]?.();
  goBack();
  expect(asked).toEqual(['watcher', 'sheet', 'watcher', 'screen']);

  for (const end of ends) end();
  expect(goBack()).toBe(false);
  expect(countBackSteps()).toBe(0);
});
