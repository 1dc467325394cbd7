import * as routes from './routes';
import type { RootState } from './routes';

const home = () =>
  routes.tabsRoot([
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
  const inFront = ['sale', 'login', 'help'].filter((id) => routes.isInFront(state, id));
  expect(inFront).toEqual(['login', 'help']);
  expect(routes.visibleId(routes.dismissAllModals(state))).toBe('sale');
  expect(routes.visibleId(routes.selectTab(routes.dismissAllModals(state), 3))).toBe('lot');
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

it('lets nothing be drawn beneath a see-through modal that should lie above it', () => {
  const presentations = (state: RootState) =>
    state.routes.flatMap((route) => (route.name === 'Stack' ? route.params.presentation : []));
  expect(presentations(steps(show('one'), show('clear', true), show('two')))).toEqual([
    'card',
    'transparentModal',
    'fullScreenModal',
  ]);
});
