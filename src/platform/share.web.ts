import { showAlert } from './alert';
import type { SharedLink, ShareOutcome } from './share';
import { webWord } from './webWords';

const look = `position: fixed; z-index: 2147483647; left: 50%; bottom: 96px; transform: translateX(-50%);
  padding: 12px 20px; border-radius: 4px; color: #fff; background: rgb(26 26 26 / 92%);
  font: 14px/20px 'BentonSans-Medium', system-ui, sans-serif; pointer-events: none;`;

function tell(text: string) {
  const note = document.createElement('div');
  note.setAttribute('role', 'status');
  note.style.cssText = look;
  document.body.append(note);
  note.textContent = text;
  setTimeout(() => note.remove(), 2500);
}

/** Browsers let a page copy on https alone, and Safari only within moments of a press. */
async function copy(text: string, done: string) {
  try {
    await navigator.clipboard.writeText(text);
    tell(done);
  } catch {
    showAlert(text);
  }
}

export async function shareLink({ url }: SharedLink): Promise<ShareOutcome> {
  await copy(url, webWord('linkCopied'));
  return 'copied';
}

export const shareText = ({ message }: { title: string; message: string }): Promise<void> =>
  copy(message, webWord('textCopied'));
