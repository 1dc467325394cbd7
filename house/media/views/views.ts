import type { Brief, Exhibit } from '../exhibits';
import { facing, standing, type Camera } from '../studio/camera';
import { sweep, wall } from '../studio/grounds';
import { stuff } from '../studio/materials';
import { boundsOf, grounded, placed, type Thing } from '../studio/surfaces';
import { reverse } from './reverse';
import { inRoom } from './rooms';
import type { Shot } from './shot';

const papers = ['#dcd8d0', '#d3d6d6', '#e4ddd0', '#c9cbc6', '#d9cfc6', '#bfc6ca'];

/** Paper in a quiet colour, on which or before which the thing is photographed. */
export function groundOf(
  { place }: Pick<Exhibit, 'place'>,
  { title }: Pick<Brief, 'title'>,
  { reach }: Camera,
  colors = papers,
): Thing {
  const sum = [...title].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  const paper = stuff(colors[sum % colors.length]!);
  return (place === 'standing' ? sweep : wall)(paper, reach / 0.7);
}

export function front(exhibit: Exhibit, brief: Brief, ratio: number): Shot {
  const { thing, stand = {} } = exhibit;
  const camera = facing(thing, ratio, stand);
  return { thing, ground: groundOf(exhibit, brief, camera), camera };
}

/** For small circles: of a picture, what it shows, not its frame. */
export function unframed(
  exhibit: Exhibit,
  brief: Brief,
  [side, middle]: readonly [number, number],
) {
  const camera = standing([0, middle, 0], side * 0.485, { above: 0, lens: 30 });
  return { thing: exhibit.thing, ground: groundOf(exhibit, brief, camera), camera };
}

/** A look from close by: at the signature of what hangs, at the upper part of all else. */
function closeUp(exhibit: Exhibit, brief: Brief, ratio: number): Shot {
  const { thing, place, stand = {} } = exhibit;
  const { focus = place === 'hanging' ? [0.76, 0.22] : [0.5, 0.66] } = exhibit;
  const { low, size } = boundsOf(thing);
  const whole = facing(thing, ratio, stand);
  const target = [
    low[0] + size[0] * focus[0],
    low[1] + size[1] * focus[1],
    low[2] + size[2] * (focus[2] ?? 0.5),
  ] as const;
  const beside = (stand.beside ?? 0) + (place === 'standing' ? 26 : -14);
  const camera = standing(target, whole.reach * 0.4, { above: (stand.above ?? 0) + 6, beside });
  return { thing, ground: groundOf(exhibit, brief, whole), camera };
}

/** The other side: the stretcher behind a canvas, or the thing turned round. */
function behind(exhibit: Exhibit, brief: Brief, ratio: number): Shot {
  const { thing, place } = exhibit;
  if (place === 'hanging') return front({ ...exhibit, thing: reverse(thing, brief) }, brief, ratio);
  const turned = place === 'standing' ? grounded(placed(thing, { turn: 150 })) : thing;
  const stand = { ...exhibit.stand, ...(place === 'lying' && { above: 24, beside: -26 }) };
  return front({ ...exhibit, thing: turned, stand }, brief, ratio);
}

const others = [closeUp, inRoom, behind];

/** Where else a camera goes close, when a lot has more pictures than there are sides to it. */
const spots = [
  [0.26, 0.74],
  [0.74, 0.72],
  [0.3, 0.3],
  [0.6, 0.5],
  [0.5, 0.86],
  [0.2, 0.5],
  [0.82, 0.46],
  [0.42, 0.62],
  [0.5, 0.18],
  [0.66, 0.3],
] as const;

/** Further views of a thing, from the second on. */
export function another(view: number, exhibit: Exhibit, brief: Brief, ratio: number): Shot {
  const look = others[view - 2];
  if (look) return look(exhibit, brief, ratio);
  const focus = spots[(view - 2 - others.length) % spots.length]!;
  return closeUp({ ...exhibit, focus }, brief, ratio);
}
