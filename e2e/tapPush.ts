import type { Stage } from './journey';
import { until } from './until';

/** The device of a client can be sent pushes a moment after the login. */
export const tapPush = (desk: Stage['desk'], push: object) =>
  until(
    () => desk('pushes', { ...push, isTapped: true }).then(Boolean, () => false),
    'the push has reached the device',
  );
