import { createStore } from '../store/store';
import { seed } from './seed';

const store = createStore();
seed(store);
const auctions = [...store.auctions.values()];

const timeIn = (timeZone: string, date: number) =>
  new Date(date).toLocaleTimeString('en-GB', { timeZone, timeStyle: 'short' });

test('exhibitions open at ten, and sessions begin by day, on the clocks of the sale’s own city', () => {
  const openings = auctions.flatMap(({ exhibitions, timezone }) =>
    exhibitions.flatMap(({ dates }) => dates.map(({ from }) => timeIn(timezone, from))),
  );
  expect([...new Set(openings)]).toEqual(['10:00']);
  const sessions = auctions
    .filter((auction) => auction.sessions.length > 1)
    .flatMap((auction) => auction.sessions.map(({ date }) => timeIn(auction.timezone, date)));
  expect([...new Set(sessions)]).toEqual(['10:00', '15:00']);
});

test('periods and materials are few enough to choose from', () => {
  for (const { lots } of auctions)
    for (const fact of ['period', 'material']) {
      const facts = lots.flatMap(({ objects }) => objects.map(({ facts }) => facts[fact]));
      expect(new Set(facts).size).toBeLessThan(21);
    }
});
