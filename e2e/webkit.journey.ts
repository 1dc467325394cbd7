import assert from 'node:assert/strict';
import { setTimeout } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
import { By, type WebDriver, type WebElement } from 'selenium-webdriver';
import type { Journey } from './journey';
import { commander, holdOpenLot, linkToLot } from './saleRoom';
import { until } from './until';

const label = (text: string) =>
  By.xpath(
    `//*[starts-with(@aria-label, "${text}") or starts-with(normalize-space(text()), "${text}")]`,
  );

/** What a client does and sees in WebKit, whose driver waits for nothing by itself. */
function clientIn(window: WebDriver) {
  const findShown = async (what: By) => {
    // The last one lies on top.
    for (const element of (await window.findElements(what)).reverse())
      if (await element.isDisplayed().catch(() => false)) return element;
    return undefined;
  };
  const stands = async (element: WebElement) => {
    const place = await element.getRect();
    // As long as a client takes to see it: sooner a press in the same place is a part of the last one.
    await setTimeout(700);
    return isDeepStrictEqual(place, await element.getRect());
  };
  return {
    sees: (what: By) => until(() => findShown(what), `${String(what)} is in sight`),
    // What still moves or is covered takes no press.
    press: (what: By) =>
      until(
        async () => {
          const element = await findShown(what);
          try {
            if (!element || !(await stands(element))) return false;
            await element.click();
            return true;
          } catch {
            return false;
          }
        },
        `${String(what)} is pressed`,
      ),
  };
}

/** Opens the sign-in page's frame, whose form has the list of clients. */
async function enterSignIn(window: WebDriver) {
  const { sees } = clientIn(window);
  const page = By.css('iframe[data-address*="/identity/"]');
  await sees(page);
  await window.switchTo().frame(await window.findElement(page));
  await sees(label('Felix Ardenvale'));
}

const signIn = By.css('button.main');
const lotOfSale = By.css('[data-testid^="timed-auction-lot-cell"]');

const wayBack: Journey = {
  name: 'Safari: who signs in at the second try and bids goes back step by step',
  isLong: true,
  needsWebKit: true,
  async run({ house, desk, openWebKit }) {
    const window = await openWebKit();
    const { sees, press } = clientIn(window);
    const stands = (step: number) =>
      until(
        () => window.executeScript(`return (history.state?.step ?? 0) === ${step}`),
        `the browser stands at step ${step}`,
      );
    await window.get(house);
    await press(label('Skip'));
    await until(
      () =>
        window.executeScript(`
          const fonts = [...document.fonts];
          return fonts.length > 3 && fonts.every(({ status }) => status === 'loaded');`),
      'the fonts of all later texts are there',
    );
    await window.executeScript(`
      localStorage.setItem('@QuorlensStore:OnboardingScreenSeen', 'true');
      globalThis.isSamePage = true;`);

    // Of a frame whose page fails, this browser tells nothing.
    await desk('faults', { target: '/identity/authorize', effect: 'fail', times: 1 });
    await press(label('Login'));
    await press(label('Retry'));
    await enterSignIn(window);
    // A form that a script sends is the browser's affair, and leaves a step in the window's history.
    await window.executeScript(`
      const form = document.getElementById('sign-in');
      const button = form.querySelector('button');
      button.type = 'button';
      button.onclick = () => form.submit();`);
    await press(signIn);
    await sees(By.css('[role="alert"]'));

    await press(label('Felix Ardenvale'));
    await desk('faults', { target: '/identity/authorize', effect: 'drop', times: 1 });
    await press(signIn);
    await window.switchTo().defaultContent();
    await press(label('Retry'));
    await enterSignIn(window);
    // What was filled in is still there.
    await press(signIn);
    await window.switchTo().defaultContent();

    await press(label('Account'));
    await sees(label('Settings'));
    await press(label('Close'));
    await press(label('Auctions'));
    await press(label('Everything Without Reserve'));
    await press(lotOfSale);
    await press(label('PLACE BID'));
    await press(label('continue to confirm'));
    await press(By.css('[aria-label$="Confirm bid button"]'));
    await sees(label('Bid placed'));
    await press(label('Close'));
    await sees(label('INCREASE YOUR BID'));
    for (const [place, page] of [lotOfSale, label('Upcoming')].entries()) {
      // The browser closes the steps of the bid a moment after the app.
      await stands(2 - place);
      await window.navigate().back();
      await sees(page);
    }
    await stands(0);
    assert.equal(await window.executeScript('return globalThis.isSamePage'), true);
    // Nothing is left on the way out of the app.
    await window.navigate().back();
    assert.equal(await window.getCurrentUrl(), 'about:blank');
  },
};

/** This browser notes when a frame began, not when it was ready. */
const unseenPrice: Journey = {
  name: 'Safari: the live button bids no amount that was drawn but not yet in sight',
  needsWebKit: true,
  async run({ house, desk, openWebKit }) {
    await holdOpenLot(desk);
    const window = await openWebKit();
    const { sees, press } = clientIn(window);
    await window.get(`${house}/?link=${encodeURIComponent(await linkToLot(house, 'n10401'))}`);
    await press(label('Skip'));
    await window.executeScript(
      `localStorage.setItem('@QuorlensStore:OnboardingScreenSeen', 'true');`,
    );
    await press(label('Login'));
    await enterSignIn(window);
    await press(label('Felix Ardenvale'));
    await press(signIn);
    await window.switchTo().defaultContent();
    await press(label('Current Bid:'));
    await sees(label('PRESS AND HOLD'));

    // The press is made while the page stands still over the new price, and heard after it.
    await window.executeScript(`
      globalThis.bids = [];
      const { fetch } = globalThis;
      globalThis.fetch = (address, request) => {
        const { operationName, variables } = JSON.parse(request?.body ?? '{}');
        if (operationName === 'placeOnlineBid') bids.push(variables.amount);
        return fetch(address, request);
      };
      const halt = () => {
        const end = performance.now() + 300;
        while (performance.now() < end);
      };
      const button = document.querySelector('[data-testid="AuctionRoomPlaceBidButton"]');
      const observer = new MutationObserver(() => {
        observer.disconnect();
        halt();
        const mouse = { bubbles: true, buttons: 1, detail: 1, pointerId: 1, pointerType: 'mouse' };
        const press = [new PointerEvent('pointerdown', mouse), new MouseEvent('mousedown', mouse)];
        halt();
        setTimeout(() => press.forEach((part) => button.dispatchEvent(part)));
        globalThis.isPressed = true;
      });
      observer.observe(button, { attributeFilter: ['aria-label'] });`);
    await commander(desk)('bid');
    await until(() => window.executeScript('return globalThis.isPressed'), 'the button is pressed');
    await setTimeout(1000);
    const bids = () => window.executeScript<number[]>('return bids');
    assert.deepEqual(await bids(), []);

    const origin = await window.findElement(label('PRESS AND HOLD'));
    await window.actions().move({ origin }).press().pause(1000).release().perform();
    await until(async () => (await bids()).length === 1, 'a hold of what is in sight bids');
  },
};

export const journeys = [wayBack, unseenPrice];
