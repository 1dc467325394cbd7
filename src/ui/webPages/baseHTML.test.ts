/** @jest-environment jsdom */
import { baseHTML } from './baseHTML';

jest.mock('./pageAssets', () => ({ pageAsset: () => undefined }));

test('a link to a place within the text loads nothing', () => {
  const page = baseHTML('<a href="#notes">see the notes</a><a href="/buy">the sale</a>');
  const script = /<script.*?>(.*)<\/script>/s.exec(page)?.[1] ?? '';
  document.write(page.replace(/<script.*<\/script>/s, ''));
  new Function(script)();
  const follows = [...document.querySelectorAll('a')].map((link) =>
    link.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
  );
  expect(follows).toEqual([false, true]);
});
