import * as routes from './routes';
import { tabsRoot, type RootState } from './rootState';

const home = () =>
  tabsRoot([
    { tab: 0, ids: ['home'] },
    { tab: 3, ids: ['saved'] },
  ]);
const steps = (...changes: ((state: RootState) => RootState)[]) =>
  changes.reduce((state, change) => change(state), home());
const push = (onto: string, id: string) => (state: RootState) => routes.push(state, onto, id);
const show =
  (id: string, isSeeThrough = false) =>
  (state: RootState) =>
    routes.showModal(state, [id], isSeeThrough);

const told = (state: RootState) => ({
  shown: routes.visibleId(state),
  back: routes.stepsBack(state),
  modals: routes.modalIds(state),
});

it('finds the stack of a component wherever it lies, also under other screens', () => {
  const state = steps(
    push('saved', 'lot'),
    show('login'),
    push('home', 'sale'),
    push('login', 'help'),
  );
  expect(told(state)).toEqual({ shown: 'help', back: 3, modals: ['login'] });
  const inFront = ['sale', 'login', 'help'].filter((id) => routes.isStillAt(state, id));
  expect(inFront).toEqual(['login', 'help']);
  expect(routes.visibleId(routes.dismissAllModals(state))).toBe('sale');
  const onOtherTab = routes.selectTab(state, 3);
  expect(routes.visibleId(routes.dismissAllModals(onOtherTab))).toBe('lot');
  expect([state, onOtherTab].map(routes.tabRootId)).toEqual(['home', 'saved']);
});

it('changes nothing for ids that are gone, first screens and unknown tabs', () => {
  const state = steps(push('home', 'sale'), show('login'));
  const changes = [
    routes.push(state, 'gone', 'lot'),
    routes.pop(state, 'gone'),
    routes.pop(state, 'home'),
    routes.popTo(state, 'sale'),
    routes.popToRoot(state, 'login'),
    routes.replaceStack(state, 'gone', ['lot']),
    routes.dismissModal(state, 'sale'),
    routes.dismissModal(state, 'gone'),
    routes.selectTab(state, 0),
    routes.selectTab(state, 2),
  ];
  for (const next of changes) expect(next).toBe(state);
});

it('goes back one step at a time: off the stack in front, then out of its modal', () => {
  let state = steps(push('home', 'sale'), show('login'), push('login', 'help'));
  const seen: (string | undefined)[] = [];
  for (let next = routes.stepBack(state); next !== state; next = routes.stepBack(state)) {
    state = next;
    seen.push(routes.visibleId(state));
  }
  expect(seen).toEqual(['login', 'sale', 'home']);
});

it('takes modals away together with those above them', () => {
  const state = steps(show('account'), push('account', 'settings'), show('login'));
  expect(told(routes.dismissModal(state, 'settings'))).toEqual({
    shown: 'home',
    back: 0,
    modals: [],
  });
});

it('takes what was opened on a screen along when the screen is left', () => {
  const state = steps(push('home', 'sale'), push('home', 'room'), push('room', 'denied'));
  expect(routes.visibleId(routes.leave(state, 'room'))).toBe('sale');
  const asModal = routes.push(routes.showModal(home(), ['room'], false), 'room', 'denied');
  expect(routes.visibleId(routes.leave(asModal, 'room'))).toBe('home');
});

/** Pushed or shown by a link, over whatever was there. */
const link = (onto: string, id: string) => (state: RootState) => routes.push(state, onto, id, true);
const linkedModal = (id: string) => (state: RootState) =>
  routes.showModal(state, [id], false, true);

type Scene = {
  what: string;
  from: RootState;
  close: (state: RootState) => RootState;
  /** What is seen then, and with each step back. */
  seen: string[];
};

const bidWithLink = () =>
  steps(push('home', 'lot A'), show('bid'), link('bid', 'lot B'), show('form'), show('login'));

it.each<Scene>([
  {
    what: 'a page with all that was opened from it, modals as well',
    from: steps(push('home', 'room'), push('room', 'denied'), show('notice')),
    close: (state) => routes.leave(state, 'room'),
    seen: ['home'],
  },
  {
    what: 'a bid beneath a linked lot: nobody sees it, and no step leads back there',
    from: bidWithLink(),
    close: (state) => routes.dismissModal(state, 'bid'),
    seen: ['login', 'form', 'lot B', 'lot A', 'home'],
  },
  {
    what: 'the linked lot alone, with the form and the login that were opened there',
    from: bidWithLink(),
    close: (state) => routes.leave(state, 'lot B'),
    seen: ['bid', 'lot A', 'home'],
  },
  {
    what: 'what began with the link, when a page of the same modal is dismissed',
    from: steps(show('bid'), link('bid', 'lot B'), push('lot B', 'steps')),
    close: (state) => routes.dismissModal(state, 'steps'),
    seen: ['bid', 'home'],
  },
  {
    what: 'only the pages above a page, not a link among them',
    from: steps(push('home', 'sale'), push('sale', 'lot'), link('lot', 'lot B')),
    close: (state) => routes.popTo(state, 'sale'),
    seen: ['lot B', 'sale', 'home'],
  },
  {
    what: 'one of two links, the lower first, and then the page beneath both',
    from: steps(push('home', 'lot A'), link('home', 'lot B'), linkedModal('room')),
    close: (state) => routes.leave(routes.leave(state, 'lot B'), 'lot A'),
    seen: ['room', 'home'],
  },
  {
    what: 'a linked page whose caller is closed already',
    from: routes.leave(steps(push('home', 'lot A'), linkedModal('room')), 'lot A'),
    close: (state) => routes.leave(state, 'room'),
    seen: ['home'],
  },
  {
    what: 'a page of another tab at once, under a link',
    from: steps(push('saved', 'my bids'), linkedModal('room')),
    close: (state) => routes.selectTab(routes.dismissAllModals(routes.leave(state, 'my bids')), 3),
    seen: ['saved'],
  },
  {
    what: 'a linked page from beneath what it has opened: that still is no business of the page below',
    from: routes.pop(steps(show('bid'), link('bid', 'lot B'), show('sale')), 'lot B'),
    close: (state) => routes.dismissModal(state, 'bid'),
    seen: ['sale', 'home'],
  },
  {
    what: 'a page of a client alone, beneath the form that was opened from there',
    from: steps(push('home', 'my bids'), push('home', 'lot'), show('form'), show('confirm')),
    close: (state) => routes.withdraw(routes.withdraw(state, 'my bids'), 'confirm'),
    seen: ['form', 'lot', 'home'],
  },
])('closes $what', ({ from, close, seen }) => {
  let state = close(from);
  const shown = [routes.visibleId(state)];
  for (let next = routes.stepBack(state); next !== state; next = routes.stepBack(state)) {
    state = next;
    shown.push(routes.visibleId(state));
  }
  expect(shown).toEqual(seen);
  expect(routes.allIds(state)).toEqual(['home', 'saved']);
});

it('knows what is in front, and what a link has covered', () => {
  const ids = ['home', 'lot A', 'steps', 'lot B', 'form'];
  const state = steps(push('home', 'lot A'), push('home', 'steps'), link('home', 'lot B'));
  const asked = (now: RootState) => ({
    inFront: ids.filter((id) => routes.isStillAt(now, id)),
    inFlow: ids.filter((id) => routes.isInFlow(now, id)),
  });
  expect(asked(state)).toEqual({ inFront: ['lot B'], inFlow: ['lot B'] });
  expect(asked(show('form')(state))).toEqual({ inFront: ['form'], inFlow: ['lot B', 'form'] });
  const closed = routes.leave(state, 'steps');
  // What a page does that is closed already comes too late.
  expect(routes.push(closed, 'steps', 'more')).toBe(closed);
  const back = routes.stepBack(closed);
  expect(asked(back)).toEqual({ inFront: ['home', 'lot A'], inFlow: ['home', 'lot A'] });
});

it('replaces the pages of one flow, and leaves those of a link in the same stack', () => {
  const state = steps(show('login'), link('login', 'lot B'));
  const replaced = routes.replaceStack(state, 'login', ['registration']);
  expect(routes.visibleId(replaced)).toBe('lot B');
  expect(routes.visibleId(routes.stepBack(replaced))).toBe('registration');
});

it('lets nothing be drawn beneath a see-through modal that should lie above it', () => {
  const presentations = (state: RootState) =>
    state.routes.flatMap((route) => (route.name === 'Stack' ? route.params.presentation : []));
  expect(presentations(steps(show('one'), show('clear', true), show('two')))).toEqual([
    'card',
    'transparentModal',
    'fullScreenModal',
  ]);
});
