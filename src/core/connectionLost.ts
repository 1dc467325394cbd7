const words = 'Network request failed';

/** Phones, browsers and kits word it differently; screens recognise a lost connection by these words. */
export const connectionLost = (cause?: unknown) => new Error(words, { cause });

export const isConnectionLost = (error: Error) => error.message === words;
