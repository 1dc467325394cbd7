import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { Builder, type WebDriver } from 'selenium-webdriver';
import { DriverService } from 'selenium-webdriver/remote';
import { installPackages, onPath } from './debian';

const programs = { WebKitWebDriver: 'webkit2gtk-driver', Xvfb: 'xvfb' };

/** Installs WebKit, the engine of Safari, where it is missing. Gives whether it is there: few systems offer it. */
export function ensureWebKit(): boolean {
  const missing = () => Object.keys(programs).filter((program) => !onPath(program));
  if (missing().length > 0) installPackages(...Object.values(programs));
  if (missing().length > 0) console.log(`Left out: the journeys in WebKit, without ${missing()}.`);
  return missing().length === 0;
}

/** Opens a window of WebKit on a screen of its own that nobody sees. */
export async function openWebKit(): Promise<{ window: WebDriver; close: () => Promise<void> }> {
  const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1400x1400x24'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  // Also when the browser doesn't open.
  process.once('exit', () => screen.kill());
  const [display] = (await once(screen.stdout, 'data')) as [Buffer];
  const driver = new DriverService.Builder('WebKitWebDriver')
    .setEnvironment({ ...process.env, DISPLAY: `:${String(display).trim()}` } as Record<
      string,
      string
    >)
    .setLoopback(true)
    .build();
  const address = await driver.start();
  const window = await new Builder().usingServer(address).forBrowser('MiniBrowser').build();
  const close = async () => {
    await window.quit().catch(() => undefined);
    await driver.kill();
    screen.kill();
  };
  return { window, close };
}
