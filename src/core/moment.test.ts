import { moment } from './moment';

/** The package with its own table, beside the app's. */
function packageMoment(): typeof moment {
  let whole = moment;
  jest.isolateModules(() => (whole = jest.requireActual('moment-timezone')));
  return whole;
}

it('knows every zone of the package, with the same clock from 2000 to 2040', () => {
  const whole = packageMoment();
  expect(moment.tz.names()).toEqual(whole.tz.names());
  const days = Array.from({ length: 41 * 36 }, (_, index) => Date.UTC(2000, 0, 1 + 10 * index));
  const clock = (from: typeof moment, name: string) => {
    const zone = from.tz.zone(name);
    return days.map((day) => `${zone?.abbr(day)} ${zone?.utcOffset(day)}`).join();
  };
  const differing = whole.tz.names().filter((name) => clock(moment, name) !== clock(whole, name));
  expect(differing).toEqual([]);
});
