/** A browser can show the app in several windows that share one sign-in. A phone shows it once. */

export const tellOtherWindows = (_message: string): void => {};

export const onOtherWindow = (_listener: (message: string) => void): void => {};

/** Has the work of one window wait for that of another. */
export const oneWindowAtATime = <Value>(work: () => Promise<Value>): Promise<Value> => work();
