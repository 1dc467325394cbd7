import { useLayoutEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';

const unframed = { outlineWidth: 0 };

/** Browsers take the focus from a button that is disabled, some of them a moment later. */
const isLost = (focused: Element | null) =>
  focused === document.body || focused?.matches(':disabled');

/**
 * What a client can do about a lot changes by itself, and takes the button with it that they were at; one
 * that is at work is disabled. In a browser the foot of the page then keeps their place, so that the next
 * Tab leads to the next button. That one doesn't get the focus by itself: a key that is still held would
 * bid on the next lot.
 */
export function useFootFocus(): object {
  const foot = useRef<View>(null);
  const isHere = useRef(false);
  useLayoutEffect(() => {
    if (isHere.current && isLost(document.activeElement)) foot.current?.focus();
  });
  if (Platform.OS !== 'web') return {};
  return {
    ref: foot,
    role: 'group',
    'aria-label': StringConstants.bids(),
    tabIndex: -1,
    style: unframed,
    // React tells of no blur when it takes away itself what had the focus.
    onFocus: () => void (isHere.current = true),
    onBlur: () => void (isHere.current = false),
  };
}
