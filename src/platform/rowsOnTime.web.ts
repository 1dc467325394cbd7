import { InteractionManager } from 'react-native';

/**
 * Lists put off their next rows until the browser is idle, and it never is while a wheel is turned: white
 * would stand beneath the first rows. With a limit, in milliseconds, they draw in slices instead.
 */
export const drawRowsOnTime = (): void => InteractionManager.setDeadline(10);
