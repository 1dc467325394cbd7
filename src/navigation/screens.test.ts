import { setLanguage } from '@/localisation/translations';
import { componentLayout, stackLayout, topBarLayout } from './layoutBuilders';
import { screenName, screenNameFromText } from './screenNames';
import { getScreen, screens } from './screens';

it('has a record for every name but the two that cannot be shown', () => {
  const named = [...Object.values(screenName), 'QuickSave'];
  const without = named.filter((name) => !screens[name]);
  expect(without.sort()).toEqual(['NotAllowedToBid', 'OnlineBids']);
  expect(screenNameFromText('LotDetail')).toBe('LotDetail');
  expect(screenNameFromText('toString')).toBeUndefined();
});

const barOf = (name: keyof typeof screens, ...rest: [isModal?: boolean, extra?: object]) => {
  const screen = screens[name];
  if (!screen) throw new Error(`No record of ${name}`);
  return topBarLayout(screen, ...rest);
};
const leftIds = (...about: Parameters<typeof barOf>) =>
  barOf(...about).leftButtons?.map(({ id }) => id);

it('gives a modal a way out unless its record has one or wants none', () => {
  expect(leftIds('AuctionInfoModal', true)).toEqual(['dismissModal']);
  expect(leftIds('AuctionInfoModal')).toBeUndefined();
  expect(leftIds('Login', true)).toBeUndefined();
  expect(barOf('Account', true).leftButtons?.[0]?.color).toBe('#FFFFFF');
  const own = { leftButtons: [{ id: 'dismissAllModals' }] };
  expect(leftIds('AuctionInfoModal', true, own)).toEqual(['dismissAllModals']);
});

it('speaks the language of the moment in which a screen opens', async () => {
  const title = () => barOf('AccountSettings').title?.text;
  expect(title()).toBe('Settings');
  await setLanguage('fr');
  expect(title()).toBe('Paramètres');
  await setLanguage('en');
});

it('keeps the bottom tabs under tab roots alone, and says how a modal is presented', () => {
  const feed = getScreen('FeedScreen');
  if (!feed) throw new Error('No record');
  expect(componentLayout(feed).component.options?.bottomTabs?.visible).toBe(false);
  const { stack } = stackLayout(feed, {}, { isTab: true, overCurrentContext: true });
  expect(stack.children[0]?.component.options).toMatchObject({
    bottomTabs: { visible: true },
    modalPresentationStyle: 'overCurrentContext',
    statusBar: { style: 'dark' },
  });
});
