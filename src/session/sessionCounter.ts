/**
 * Raised at every sign-in and sign-out. Whoever asks a server for something of the client takes a
 * guard first and drops the answer when the guard says that the session is no longer the same.
 */
let current = 0;

export function startNextSession() {
  current += 1;
}

/** Gives a test that is true as long as nobody has signed in or out since. */
export function sessionGuard(): () => boolean {
  const own = current;
  return () => own === current;
}
