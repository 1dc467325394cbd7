import { setStringAsync } from 'expo-clipboard';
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

export async function shareLink({ url }: SharedLink): Promise<ShareOutcome> {
  await setStringAsync(url);
  tell(webWord('linkCopied'));
  return 'copied';
}

export async function shareText({ message }: { title: string; message: string }): Promise<void> {
  await setStringAsync(message);
  tell(webWord('textCopied'));
}
