/** Tells when the next frame was drawn: never, while nothing of the app is in sight. */
export function firstFrame(): () => number {
  let time = Infinity;
  requestAnimationFrame(() => setTimeout(() => (time = performance.now())));
  return () => time;
}
