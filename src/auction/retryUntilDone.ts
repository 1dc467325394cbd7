import { retryDelay } from '@/core/retryDelay';

/**
 * Repeats a task until it succeeds. Asked for again while it runs, the task runs once more: what
 * has happened meanwhile may not be in its outcome.
 */
export function retryUntilDone(task: () => Promise<boolean>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isActive = false;
  let isRunning = false;
  let isWanted = false;
  let failures = 0;

  async function start(): Promise<void> {
    clearTimeout(timer);
    isActive = true;
    isWanted = true;
    if (isRunning) return;
    isRunning = true;
    while (isWanted) {
      isWanted = false;
      failures = (await task()) ? 0 : failures + 1;
    }
    isRunning = false;
    if (failures > 0 && isActive) timer = setTimeout(start, retryDelay(failures));
  }

  return {
    start: () => void start(),
    stop: () => {
      clearTimeout(timer);
      isActive = false;
      isWanted = false;
      failures = 0;
    },
  };
}
