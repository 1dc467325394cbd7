/** Fingers scroll and press as they should without help. */

export const dragRowsWithMouse = (): void => {};

export const endDrag = (): void => {};
