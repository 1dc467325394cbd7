/** Fingers scroll and press as they should without help. */

export const letRowsBeDragged = (): void => {};

export const endDrag = (): void => {};
