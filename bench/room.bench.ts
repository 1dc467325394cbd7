import type { Page } from 'playwright-core';
import type { Stage } from '../e2e/journey';
import { bidButton, commander, enterRoom, hold, holdOpenLot } from '../e2e/saleRoom';
import { median, type Measurement } from './measurement';
import { onStage } from './onStage';

/**
 * Notes, in the page, when an event has come and when what it says is drawn; when the button went
 * down and when its bid left.
 */
const noteTimes = () => {
  const times = { drawn: [] as number[], sent: [] as number[], down: 0 };
  Object.assign(window, { times });
  window.WebSocket = class extends WebSocket {
    constructor(...args: ConstructorParameters<typeof WebSocket>) {
      super(...args);
      this.addEventListener('message', ({ data }) => {
        const comment = /"comment":"(Remark \d+)"/.exec(String(data))?.[1];
        if (!comment) return;
        const arrived = performance.now();
        const observer = new MutationObserver(() => {
          if (!document.body.textContent?.includes(comment)) return;
          observer.disconnect();
          // A message posted while a frame is made is heard once the frame is drawn.
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => times.drawn.push(performance.now() - arrived);
          port2.postMessage('');
        });
        observer.observe(document.body, { subtree: true, childList: true, characterData: true });
      });
    }
  };
  addEventListener('mousedown', () => (times.down = performance.now()), true);
  const { fetch } = window;
  window.fetch = (...args) => {
    if (String(args[1]?.body).includes('placeOnlineBid')) {
      times.sent.push(performance.now() - times.down - 300);
    }
    return fetch(...args);
  };
};

type Times = { drawn: number[]; sent: number[] };
const readTimes = (page: Page) =>
  page.evaluate(() => (window as unknown as { times: Times }).times);

/** How many frames the page draws in a second, over some seconds. */
const framesPerSecond = (page: Page, seconds: number) =>
  page.evaluate(
    (duration) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        let frames = 0;
        const next = (now: number) => {
          frames += 1;
          if (now - start < duration) requestAnimationFrame(next);
          else resolve((frames * 1000) / (now - start));
        };
        requestAnimationFrame(next);
      }),
    seconds * 1000,
  );

async function measure({ page, house, desk }: Stage): Promise<Measurement[]> {
  const command = commander(desk);
  await page.addInitScript(noteTimes);
  await holdOpenLot(desk);
  await enterRoom(page, house, 'Felix Ardenvale');
  await page.waitForTimeout(2000);
  const frame = 1000 / (await framesPerSecond(page, 2));

  for (let count = 0; count < 30; count += 1) {
    await command('comment', { text: `Remark ${count}` });
    await page.waitForTimeout(40 + Math.random() * 40);
  }
  for (let count = 0; count < 5; count += 1) {
    await hold(page);
    await command('bid');
    await bidButton(page).and(page.getByLabel('Place bid for')).waitFor();
    await page.waitForTimeout(300);
  }
  const { drawn, sent } = await readTimes(page);

  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const quiet = await framesPerSecond(page, 2);
  let isOver = false;
  let events = 0;
  const start = Date.now();
  // Bids and remarks by turns, at 200 a second.
  const storm = (async () => {
    while (!isOver) {
      const due = Math.floor(((Date.now() - start) * 200) / 1000) - events;
      await Promise.all(
        Array.from({ length: due }, () => {
          events += 1;
          return events % 2 ? command('bid') : command('comment', { text: `Storm ${events}` });
        }),
      );
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
  })();
  await page.waitForTimeout(1000);
  const busy = await framesPerSecond(page, 5);
  isOver = true;
  const rate = (events * 1000) / (Date.now() - start);
  await storm;

  return [
    {
      name: 'Sale room: from an event to the drawn frame',
      value: median(drawn) / frame,
      unit: 'frames',
      ratioTo: `a frame of ${frame.toFixed(1)} ms`,
      aim: '1',
    },
    {
      name: 'Sale room: from the end of a hold to the request',
      value: median(sent) / frame,
      unit: 'frames',
      ratioTo: `a frame of ${frame.toFixed(1)} ms`,
      aim: '1',
    },
    {
      name: `Sale room: frames at ${rate.toFixed(0)} events a second, processor slowed four times`,
      value: busy / quiet,
      unit: 'of its frames',
      ratioTo: `a quiet room's ${quiet.toFixed(0)} a second`,
      aim: '0.83, 50 of 60',
    },
  ];
}

export const run = onStage('room', measure);
