import { createStore } from '../store/store';
import { seed } from './seed';

const store = createStore();
seed(store);
const auctions = [...store.auctions.values()];

test('exhibitions open at ten, on the clocks of the sale’s own city', () => {
  const opening = ({ exhibitions, timezone }: (typeof auctions)[number]) =>
    exhibitions.flatMap(({ dates }) =>
      dates.map(({ from }) =>
        new Date(from).toLocaleTimeString('en-GB', { timeZone: timezone, timeStyle: 'short' }),
      ),
    );
  expect([...new Set(auctions.flatMap(opening))]).toEqual(['10:00']);
});

test('periods and materials are few enough to choose from', () => {
  for (const { lots } of auctions)
    for (const fact of ['period', 'material']) {
      const facts = lots.flatMap(({ objects }) => objects.map(({ facts }) => facts[fact]));
      expect(new Set(facts).size).toBeLessThan(21);
    }
});
