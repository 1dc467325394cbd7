import type { AlertButton, AlertOptions } from './alert';
import { addBackLayer } from './backChain';
import { pressTime } from './pressTime';
import { arrivalTime, isHasty, surfaceChanged } from './secondPress';

const sheet = `
dialog.alert { width: min(320px, calc(100vw - 48px)); padding: 0; border: 0; border-radius: 4px;
  color: #1a1a1a; background: #fff; font: 15px/22px 'BentonSans-Regular', system-ui, sans-serif;
  overflow-wrap: anywhere; box-shadow: 0 12px 40px rgb(0 0 0 / 24%); }
dialog.alert::backdrop { background: rgb(0 0 0 / 45%); }
dialog.alert h2 { margin: 24px 24px 0; font: 17px/24px 'BentonSans-Medium', system-ui, sans-serif; }
dialog.alert p { margin: 8px 24px 0; white-space: pre-line; }
dialog.alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 20px 12px 12px; }
dialog.alert div.column { flex-direction: column; align-items: flex-end; }
dialog.alert button { min-height: 44px; padding: 0 12px; border: 0; border-radius: 4px; cursor: pointer;
  background: none; color: #003b7a; font: 15px 'BentonSans-Medium', system-ui, sans-serif; }
dialog.alert button:hover { background: rgb(0 59 122 / 8%); }
dialog.alert button.destructive { color: #c8102e; }
dialog.alert button.cancel { color: #4d4d4d; }`;

function addStyles() {
  if (document.getElementById('alert-styles')) return;
  const style = document.createElement('style');
  style.id = 'alert-styles';
  style.textContent = sheet;
  document.head.append(style);
}

let count = 0;

export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options: AlertOptions = {},
): void {
  addStyles();
  const choices: AlertButton[] = buttons.length > 0 ? [...buttons] : [{ text: 'OK' }];
  // As on phones: what changes nothing stands first in a row of two, and last in a column of more.
  const isColumn = choices.length > 2;
  const place = ({ style }: AlertButton) => (style === 'cancel' ? (isColumn ? 1 : -1) : 0);
  choices.sort((one, other) => place(one) - place(other));
  // A step back means the button that changes nothing; without one it closes only what may be closed so.
  const wayOut =
    choices.find((button) => button.style === 'cancel') ??
    (choices.length === 1 ? choices[0] : undefined);
  // Enter may still be down from the press that has led here.
  const harmless = wayOut ?? choices.find(({ onPress }) => !onPress);

  const dialog = document.createElement('dialog');
  dialog.className = 'alert';
  dialog.setAttribute('role', 'alertdialog');

  const close = (then: (() => void) | undefined) => {
    if (!dialog.isConnected) return;
    removeLayer();
    dialog.close();
    dialog.remove();
    surfaceChanged();
    then?.();
  };
  const stepBack = () => {
    if (wayOut) close(wayOut.onPress);
    else if (options.cancelable) close(options.onDismiss);
  };

  const heading = document.createElement('h2');
  heading.id = `alert-${(count += 1)}`;
  heading.textContent = title;
  dialog.setAttribute('aria-labelledby', heading.id);
  dialog.append(heading);
  if (message) {
    const text = document.createElement('p');
    text.textContent = message;
    dialog.append(text);
  }
  const row = document.createElement('div');
  row.className = isColumn ? 'column' : 'row';
  for (const choice of choices) {
    const button = document.createElement('button');
    button.type = 'button';
    button.textContent = choice.text;
    button.className = choice.style ?? 'default';
    button.autofocus = choice === harmless;
    button.onclick = () => close(choice.onPress);
    row.append(button);
  }
  dialog.append(row);
  dialog.oncancel = (event) => {
    event.preventDefault();
    stepBack();
  };

  document.body.append(dialog);
  dialog.showModal();
  const firstSight = surfaceChanged();
  // Nobody can have read it yet: a finger that comes now was meant for what lies beneath. On a busy
  // device it may be heard much later.
  row.style.pointerEvents = 'none';
  requestAnimationFrame(() => setTimeout(() => (row.style.pointerEvents = ''), arrivalTime));
  const ignoreHasty = (event: MouseEvent) => {
    const press = { nativeEvent: event };
    const isRead = event.detail === 0 || pressTime(press) >= firstSight() + arrivalTime;
    if (isRead && !isHasty(press)) return;
    event.stopPropagation();
    event.preventDefault();
  };
  for (const part of ['mousedown', 'click'] as const)
    row.addEventListener(part, ignoreHasty, { capture: true });
  const removeLayer = addBackLayer(stepBack);
}
