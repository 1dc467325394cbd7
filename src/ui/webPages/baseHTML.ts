import { isTablet } from '@/core/devices';
import { prodDomain } from '@/core/vocabulary/constants';
import { mapLanguageLocale } from '@/localisation/language';
import { getLanguage } from '@/localisation/translations';
import { pageStyle } from './pageStyle';

/**
 * Tells the app the height of the text, and again whenever pictures or a turned device change it.
 * A link to a place within the text would load the site that the base names, so it does nothing.
 */
const script = `
const root = document.getElementById('root');
setTimeout(() => new ResizeObserver(() => {
  window.ReactNativeWebView.postMessage(String(root.scrollHeight));
}).observe(root), 100);
root.addEventListener('click', (event) => {
  if (event.target.closest('a[href^="#"]')) event.preventDefault();
});`;

/** No text that a server wrote earlier can know it. */
const ownScript = Math.random().toString(36).slice(2);

/** Of what comes with the text nothing runs, and nothing is loaded but pictures, films and fonts. */
const policy = [
  "default-src 'none'",
  `script-src 'nonce-${ownScript}'`,
  "style-src 'unsafe-inline'",
  ...['img', 'media', 'font'].map((kind) => `${kind}-src http: https: data:`),
  "form-action 'none'",
].join('; ');

/** The whole page around a fragment of HTML that the house's servers wrote in the client's language. */
export const baseHTML = (html = ''): string => `<!DOCTYPE html>
<html lang="${mapLanguageLocale(getLanguage())}">
<head>
<meta http-equiv="content-security-policy" content="${policy}">
<meta http-equiv="content-type" content="text/html; charset=utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>${pageStyle(isTablet)}</style>
<base href="${prodDomain}/">
</head>
<body><div id="root">${html}</div>
<script nonce="${ownScript}">${script}</script>
</body>
</html>`;
