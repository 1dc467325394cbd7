import { extractLotCreators, getFirstObjectCreatorNames, getLotCreators } from './lotCreators';

const objectBy = (...creators: [id: number, displayName: string][]) => ({
  object: {
    __typename: 'Object',
    creators: creators.map(([id, displayName]) => ({
      __typename: 'ObjectCreator',
      creator: { __typename: 'Creator', id, creator: { __typename: 'Person', displayName } },
    })),
  },
});

test('the creators of all objects stand in the order of their ids, each once', () => {
  const objects = [objectBy([7, 'Yan'], [9, 'Xu']), objectBy([3, 'Xu'], [10, 'Yan'])];
  expect(extractLotCreators(objects)).toBe('Xu | Yan');
  expect(getLotCreators({ objects, creatorPrefix: 'After' }, true)).toBe('After Xu | Yan');
  expect(getLotCreators({ objects }, false)).toBeUndefined();
  expect(getLotCreators({ objects: [objectBy()], creatorPrefix: 'After' }, true)).toBeUndefined();
});

test('the first object names its own creators', () => {
  const creators = [{ displayName: 'Ada' }, { displayName: 'Bo' }];
  expect(getFirstObjectCreatorNames([{ creators }])).toBe('Ada, Bo');
  expect(getFirstObjectCreatorNames([])).toBeNull();
});
