/**
 * Takes pictures of gallery pages at the size of a phone and of a tablet.
 * With `PORT=8117 npx expo start --port 8117` running: PORT=8117 npx tsx e2e/gallery/look.ts buttons
 */
import { mkdir } from 'node:fs/promises';
import { openBrowser } from '../../scripts/chromium';

const address = `http://localhost:${process.env.PORT ?? 8081}`;
const bundle = '/e2e/gallery/index.bundle?platform=web&dev=true&hot=false&transform.routerRoot=app';
/**
 * This small page stands in for the app's own: it gives the root the full height and loads the
 * gallery's bundle from the running server.
 */
const page = `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1"><style>html,body,#root{height:100%;margin:0}#root{display:flex;flex-direction:column}</style><div id="root"></div><script src="${bundle}"></script>`;
const target = process.env.PICTURES ?? 'node_modules/.cache/gallery';
const sizes = { phone: { width: 390, height: 844 }, tablet: { width: 1024, height: 1366 } };

await mkdir(target, { recursive: true });
const browser = await openBrowser();
for (const [device, viewport] of Object.entries(sizes))
  for (const name of process.argv.slice(2)) {
    const tab = await browser.newPage({ viewport });
    // Errors of the page are printed here, except those that start with WebSocket. Both listeners
    // are set before the page loads, so that early errors are heard.
    tab.on(
      'console',
      (message) =>
        message.type() === 'error' &&
        !message.text().startsWith('WebSocket') &&
        console.log(message.text()),
    );
    tab.on('pageerror', (error) => console.log(error.message));
    await tab.route(`${address}/`, (route) =>
      route.fulfill({ contentType: 'text/html', body: page }),
    );
    await tab.goto(`${address}/#${name}`);
    // An unknown page name leaves the root empty, so this wait then ends in a timeout.
    await tab.waitForFunction(() => document.querySelector('#root')?.childElementCount);
    await tab.waitForTimeout(800);
    // The gallery scrolls inside its own view, so the document's height says nothing about its
    // length. The tallest element's does: with 2100 inside, a phone's 844 grows to 2100, while 500
    // leaves it at 844.
    const inner = await tab.evaluate(() =>
      Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollHeight)),
    );
    await tab.setViewportSize({ ...viewport, height: Math.max(viewport.height, inner) });
    await tab.waitForTimeout(200);
    await tab.screenshot({ path: `${target}/${name}-${device}.png` });
    await tab.close();
  }
await browser.close();
console.log(`The pictures are in ${target}`);
