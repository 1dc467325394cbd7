import type * as Phone from './accelerometer';

/** Browsers tell angles, some of them only when asked first: nothing moves here. */
export const onAcceleration: typeof Phone.onAcceleration = () => () => undefined;
