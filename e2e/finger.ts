import type { Locator, Page } from 'playwright-core';

export type Point = [x: number, y: number];

export async function middleOf(target: Locator): Promise<Point> {
  // Pages slide in: it has to have arrived.
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('It is not in sight');
  return [box.x + box.width / 2, box.y + box.height / 2];
}

/** Two taps of a hasty client, as far beside the middle as is asked for. */
export async function tapTwice(page: Page, target: Locator, beside = 0) {
  const [x, y] = await middleOf(target);
  await page.touchscreen.tap(x + beside, y);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + beside, y);
}

/** Moves a finger over the screen as a hand does, for which the browser may have plans of its own. */
export async function drag(page: Page, [x, y]: Point, [toX, toY]: Point) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: object[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints } as never);
  await send('touchStart', [{ x, y }]);
  for (let part = 0.1; part <= 1.01; part += 0.1) {
    await send('touchMove', [{ x: x + part * (toX - x), y: y + part * (toY - y) }]);
    await page.waitForTimeout(16);
  }
  await send('touchEnd', []);
  await touch.detach();
}

/** A finger or a mouse that doesn't wait for the page to hear it. */
export async function openHand(page: Page, by: 'finger' | 'mouse') {
  const session = await page.context().newCDPSession(page);
  const heard: Promise<unknown>[] = [];
  let place: Point = [0, 0];
  const tell = (touch: 'Start' | 'Move' | 'End' | 'Cancel', mouse: string) => {
    const [x, y] = place;
    const isDown = touch === 'Start' || touch === 'Move';
    const [name, event] =
      by === 'finger'
        ? ['Touch', { type: `touch${touch}`, touchPoints: isDown ? [{ x, y }] : [] }]
        : ['Mouse', { type: `mouse${mouse}`, x, y, button: 'left', buttons: 1, clickCount: 1 }];
    heard.push(
      session.send(`Input.dispatch${name}Event` as 'Input.dispatchTouchEvent', event as never),
    );
  };
  return {
    press(at: Point) {
      place = at;
      tell('Start', 'Pressed');
    },
    move(to: Point) {
      place = to;
      tell('Move', 'Moved');
    },
    /** Comes back once the page has heard all, also where the system takes the touch away. */
    async lift(isTakenAway = false) {
      tell(isTakenAway ? 'Cancel' : 'End', 'Released');
      await Promise.all(heard);
      await session.detach();
    },
  };
}

/** Taps a key on a busy device, where the browser presses the button a moment after the key was heard. */
export async function tapKey(page: Page, key: 'Enter' | 'Space') {
  const [code, text] = key === 'Enter' ? [13, '\r'] : [32, ' '];
  const keys = await page.context().newCDPSession(page);
  // The times keep a machine that is as busy from holding the key.
  const start = Date.now() / 1000;
  const send = (type: 'rawKeyDown' | 'char' | 'keyUp', timestamp: number) =>
    keys.send('Input.dispatchKeyEvent', {
      ...{
        type,
        timestamp,
        code: key,
        key: key === 'Enter' ? key : text,
        windowsVirtualKeyCode: code,
      },
      ...(type === 'char' && { text }),
    });
  await send('rawKeyDown', start);
  await page.waitForTimeout(50);
  await Promise.all([send('char', start), send('keyUp', start + 0.1)]);
  await keys.detach();
}
