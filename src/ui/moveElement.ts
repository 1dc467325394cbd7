/**
 * Has the browser move a part that stays on the page. Had a dialog lain over the part since its last
 * movement, Chromium could take it for covered again, and for good: seen, but out of reach. It looks
 * anew at a part whose own style has changed.
 */
export function moveElement(
  part: HTMLElement,
  keyframes: Keyframe[],
  options: KeyframeAnimationOptions,
): Animation {
  part.style.willChange = 'transform';
  const movement = part.animate(keyframes, options);
  const rest = () => part.style.removeProperty('will-change');
  movement.finished.then(rest, rest);
  return movement;
}
