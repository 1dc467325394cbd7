/** Some phones wait without end on a line that has gone: the client is to be offered another try. */
export const usualLimit = 60_000;

/** Where somebody can't go on without the answer, or it is soon over: a bid, a lead, a list that waits. */
export const shortLimit = 10_000;

/**
 * Who asks the same within such a time, as the blocks of a page do, shares one request. Later ones send their
 * own: the first may wait on a line that has died.
 */
export const sharingTime = 1000;

/** Fails when the work takes longer. A request gets a signal that ends it then. */
export async function withTimeLimit<Answer>(
  milliseconds: number,
  work: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      controller.abort();
      reject(new Error(`No answer within ${milliseconds} ms`));
    }, milliseconds);
  });
  try {
    return await Promise.race([work(controller.signal), timeUp]);
  } finally {
    clearTimeout(timer);
  }
}
