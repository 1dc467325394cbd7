import type { Camera } from '../studio/camera';
import type { Thing } from '../studio/surfaces';

/** Everything that a photograph needs. */
export type Shot = { thing: Thing; ground: Thing; camera: Camera };
