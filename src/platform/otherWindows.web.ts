const name = 'quorlen-session';
const channel = new BroadcastChannel(name);

export const tellOtherWindows = (message: string): void => channel.postMessage(message);

export function onOtherWindow(listener: (message: string) => void): void {
  channel.addEventListener('message', ({ data }) => listener(String(data)));
}

// Pages that are neither https nor localhost have no locks, and share no sign-in either.
export const oneWindowAtATime = async <Value>(work: () => Promise<Value>): Promise<Value> =>
  navigator.locks ? navigator.locks.request(name, work) : work();
