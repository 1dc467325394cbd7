import { drawings } from '../../src/ui/drawings';
import { cardParts } from './cards';
import { ink, stroked } from './svg';
import type { Art } from './svg';

const whole = (fill: string) => `<rect width="100%" height="100%" fill="${fill}"/>`;

/** The bar that marks a sale as a test. */
const testGradient = (): Art => ({
  width: 375,
  height: 40,
  body: `<linearGradient id="bar"><stop offset="0" stop-color="${ink.navy}"/><stop offset="0.55" stop-color="${ink.blue}"/><stop offset="1" stop-color="#317AAD"/></linearGradient><rect width="375" height="40" fill="url(#bar)"/>`,
});

/** The ways to bid, as a quiet pattern behind the door of the sale room. */
const waysToBid = (): Art => {
  const names = ['gavel', 'paddle', 'laptop', 'handset', 'sound'] as const;
  const body = Array.from({ length: 28 }, (_, index) => {
    const [column, row] = [index % 7, Math.floor(index / 7)];
    const name = names[(column + row * 2) % names.length] ?? 'gavel';
    return `<g transform="translate(${column * 56 + (row % 2) * 28 - 14} ${row * 46 + 10})" opacity="0.3">${stroked(drawings[name], ink.white, 1.25)}</g>`;
  }).join('');
  return { width: 375, height: 190, body: whole(ink.navy) + body };
};

export const grounds = {
  'test-gradient': testGradient,
  'auction-room-login-icons': waysToBid,
  ...cardParts,
};
