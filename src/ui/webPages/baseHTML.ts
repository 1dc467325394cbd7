import * as Devices from '@/core/devices';
import { prodDomain } from '@/core/vocabulary/constants';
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

/** The whole page around a fragment of HTML from the house's servers. */
export const baseHTML = (html = ''): string => `<!DOCTYPE html>
<html>
<head>
<meta http-equiv="content-type" content="text/html; charset=utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>${pageStyle(Devices.isTablet)}</style>
<base href="${prodDomain}/">
</head>
<body><div id="root">${html}</div>
<script>${script}</script>
</body>
</html>`;
