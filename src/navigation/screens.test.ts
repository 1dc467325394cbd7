import { setLanguage } from '@/localisation/translations';
import { componentLayout, stackLayout, topBarLayout } from './layoutBuilders';
import { screenName, screenNameFromText } from './screenNames';
import { getScreen, screens, type ScreenName } from './screens';

it('has constants for all names but one, two of them without a screen', () => {
  const { AUCTIONS_V2, AUTOCHARGE_WEB_VIEW, TIMED_LOT_DETAIL } = screenName;
  expect([AUCTIONS_V2, AUTOCHARGE_WEB_VIEW, TIMED_LOT_DETAIL].map(getScreen)).toMatchObject([
    { name: 'AuctionsV2' },
    { name: 'AutoChargeWebView' },
    { name: 'TimedLotDetail' },
  ]);
  const named: string[] = Object.values(screenName);
  expect(named.filter((name) => !getScreen(name))).toEqual(['NotAllowedToBid', 'OnlineBids']);
  expect(Object.keys(screens).filter((name) => !named.includes(name))).toEqual(['QuickSave']);
  expect(screenNameFromText('OnlineBids')).toBe('OnlineBids');
  expect(screenNameFromText('toString')).toBeUndefined();
});

const barOf = (name: ScreenName, ...rest: [isModal?: boolean, extra?: object]) =>
  topBarLayout(screens[name], ...rest);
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
  const feed = screens.FeedScreen;
  expect(componentLayout(feed).component.options?.bottomTabs?.visible).toBe(false);
  const { stack } = stackLayout(feed, {}, { isTab: true, overCurrentContext: true });
  expect(stack.children[0]?.component.options).toMatchObject({
    bottomTabs: { visible: true },
    modalPresentationStyle: 'overCurrentContext',
    statusBar: { style: 'dark' },
  });
});

it('shows a picture that fills the screen on black up to the edges', () => {
  expect(componentLayout(screens.FullscreenImage).component.options).toMatchObject({
    statusBar: { style: 'light', backgroundColor: '#000000' },
    layout: { componentBackgroundColor: '#000000' },
  });
});
