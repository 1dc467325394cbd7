import type { Brief, Exhibit } from '../exhibits';
import { outline, standing } from '../studio/camera';
import { minus, times } from '../studio/vectors';
import type { Shot } from './shot';
import { groundOf } from './views';

const evening = ['#2f4648', '#4a2f30', '#2b3d50', '#40402f', '#2f4438'];

/** One thing, large, in a picture whose foot belongs to a text. */
export function poster(exhibit: Exhibit, brief: Brief, ratio: number, isEvening = false): Shot {
  const { thing, stand = {} } = exhibit;
  const { middle, breadth, height } = outline(thing, stand);
  const reach = Math.max(height / 0.58, (breadth * ratio) / 0.84) / 2;
  const { up } = standing(middle, reach, stand);
  const camera = standing(minus(middle, times(up, reach * 0.2)), reach, stand);
  const ground = groundOf(exhibit, brief, camera, isEvening ? evening : undefined);
  return { thing, ground, camera };
}
