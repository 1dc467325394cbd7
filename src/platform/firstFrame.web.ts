/**
 * Chromium notes when a frame was ready, other browsers when it began: what is drawn in a long one is
 * seen only after its end.
 */
const notesEnd = navigator.userAgent.includes('Chrome/');

/**
 * The same by the browser's own notes: on a busy device a script hears of the frame long after clients
 * have seen it, and what they press meanwhile would be lost.
 */
export function firstFrame(): () => number {
  let time = Infinity;
  const note = ([frame]: IntersectionObserverEntry[]) => {
    if (!frame) return;
    time = notesEnd ? frame.time : performance.now();
    observer.disconnect();
  };
  const observer = new IntersectionObserver(note);
  observer.observe(document.documentElement);
  return () => {
    note(observer.takeRecords());
    return time;
  };
}
