import { useInsertionEffect, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { GestureRoot } from './GestureRoot';
import { nameByHeading } from './nameByHeading';
import { noteFocus } from './returnFocus';
import type { LayerWindowProps } from './LayerWindow';

const open: HTMLElement[] = [];

/** Only the newest dialog can be reached; the page and older dialogs wait beneath it. */
function letOnlyNewestBeReached() {
  const page = document.getElementById('root');
  if (page) page.inert = open.length > 0;
  for (const [index, dialog] of open.entries()) dialog.inert = index < open.length - 1;
}

/** From now on nothing else can be reached, until the function that this gives is called. */
function hold(dialog: HTMLElement): () => void {
  const returnFocus = noteFocus();
  open.push(dialog);
  letOnlyNewestBeReached();
  return () => {
    open.splice(open.indexOf(dialog), 1);
    dialog.inert = true;
    letOnlyNewestBeReached();
    returnFocus();
  };
}

function makeDialog(): HTMLElement {
  const dialog = document.createElement('div');
  dialog.role = 'dialog';
  dialog.ariaModal = 'true';
  dialog.tabIndex = -1;
  // Clipped, not hidden: the focus must not scroll a panel that waits below the edge into view.
  dialog.style.cssText =
    'position:fixed;inset:0;z-index:1;display:flex;flex-direction:column;overflow:clip;outline:0';
  return dialog;
}

export function LayerWindow({ children, label, isLeaving = false }: LayerWindowProps) {
  const [dialog] = useState(makeDialog);

  // Before anything inside asks for the focus: a field can only take it once it is on the page.
  useInsertionEffect(() => {
    document.body.append(dialog);
    return () => dialog.remove();
  }, [dialog]);
  // One that leaves gives the page back at once: what it has opened is to have the focus.
  useInsertionEffect(() => (isLeaving ? undefined : hold(dialog)), [dialog, isLeaving]);

  useLayoutEffect(() => {
    if (!isLeaving && !dialog.contains(document.activeElement))
      dialog.focus({ preventScroll: true });
  }, [dialog, isLeaving]);
  useLayoutEffect(() => nameByHeading(dialog, label), [dialog, label]);

  return createPortal(<GestureRoot style={{ flex: 1 }}>{children}</GestureRoot>, dialog);
}
