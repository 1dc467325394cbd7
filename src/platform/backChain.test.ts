import { addBackLayer, closeBackLayers, goBack, onBack, openBackLayers } from './backChain';

it('asks the newest first, stops where a step is taken and forgets what has gone', () => {
  const asked: string[] = [];
  const ends = [
    onBack(() => asked.push('screen') > 0),
    addBackLayer(() => asked.push('sheet')),
    onBack(() => asked.push('watcher') < 0),
  ];
  expect(goBack()).toBe(true);
  expect(asked).toEqual(['watcher', 'sheet']);
  expect(openBackLayers()).toBe(1);
  closeBackLayers();
  expect(asked.splice(2)).toEqual(['sheet']);

  ends[1]?.();
  goBack();
  expect(asked).toEqual(['watcher', 'sheet', 'watcher', 'screen']);

  for (const end of ends) end();
  expect(goBack()).toBe(false);
  expect(openBackLayers()).toBe(0);
});
