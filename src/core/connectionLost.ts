/** Phones, browsers and kits word it differently; screens recognise a lost connection by these words. */
export const connectionLost = (cause?: unknown) => new Error('Network request failed', { cause });
