import type { Result } from '@/core/result';
import { sessionGuard } from './sessionCounter';

/**
 * For what is asked again and again during an outage, of which one report is enough: the next failure is
 * reported after an answer. Nobody misses what a client has asked who has left meanwhile.
 */
export function reportOnce(report: (error: Error) => void) {
  let isReported = false;
  return async <Data>(answer: Promise<Result<Data>>): Promise<Result<Data>> => {
    const sameSession = sessionGuard();
    const result = await answer;
    if (result.ok) isReported = false;
    else if (!isReported && sameSession()) {
      report(result.error);
      isReported = true;
    }
    return result;
  };
}
