/** Browsers have none. */
export const StatusBar = () => null;
export const statusBarOfScreens = () => undefined;
