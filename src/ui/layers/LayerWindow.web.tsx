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

export function LayerWindow({ children, label }: LayerWindowProps) {
  const [dialog] = useState(makeDialog);

  // Before anything inside asks for the focus: a field can only take it once it is on the page.
  useInsertionEffect(() => {
    const returnFocus = noteFocus();
    document.body.append(dialog);
    open.push(dialog);
    letOnlyNewestBeReached();
    return () => {
      dialog.remove();
      open.splice(open.indexOf(dialog), 1);
      letOnlyNewestBeReached();
      returnFocus();
    };
  }, [dialog]);

  useLayoutEffect(() => {
    if (!dialog.contains(document.activeElement)) dialog.focus({ preventScroll: true });
  }, [dialog]);
  useLayoutEffect(() => nameByHeading(dialog, label), [dialog, label]);

  return createPortal(<GestureRoot style={{ flex: 1 }}>{children}</GestureRoot>, dialog);
}
