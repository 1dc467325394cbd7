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
  // Wide windows cut a wide one at its top, where the app’s bar lies, too. Of a tall one, lists show the
  // square in the middle.
  const [tall, lift] = ratio < 1 ? [0.5, 0.12] : [0.54, 0.16];
  const reach = Math.max(height / tall, (breadth * ratio) / 0.84) / 2;
  const { up } = standing(middle, reach, stand);
  const camera = standing(minus(middle, times(up, reach * lift)), reach, stand);
  const ground = groundOf(exhibit, brief, camera, isEvening ? evening : undefined);
  return { thing, ground, camera };
}
