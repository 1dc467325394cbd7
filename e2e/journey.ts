import type { Page } from 'playwright-core';
import type { WebDriver } from 'selenium-webdriver';

export const windows = {
  phone: { width: 390, height: 844 },
  tablet: { width: 1024, height: 1366 },
  /** Has no touch screen. */
  computer: { width: 1280, height: 800 },
};

/** What a journey works with: a house and a browser window of its own. */
export type Stage = {
  page: Page;
  /** The house's address, without a slash at the end. */
  house: string;
  /** Asks the desk: a GET without a body, a POST with one. */
  desk: (path: string, body?: unknown) => Promise<unknown>;
  /** A further window, with cookies and storage of its own: a second client. */
  openWindow: (window?: keyof typeof windows) => Promise<Page>;
  /** A window of WebKit, the engine of Safari, in the size of a phone. */
  openWebKit: () => Promise<WebDriver>;
  /** Stops the house, or starts it again at the same address. */
  stopHouse: () => Promise<void>;
  startHouse: () => Promise<void>;
};

export type Journey = {
  name: string;
  window?: keyof typeof windows;
  /** Whether the house draws its pictures, as for clients; others do with plain ones. */
  hasDrawnPictures?: boolean;
  /** Pixels for each point, where pictures of the page are wanted sharper. */
  scale?: number;
  /** It lasts so long that it starts before the others. */
  isLong?: boolean;
  /** It is left out where the system doesn't offer that engine. */
  needsWebKit?: boolean;
  run: (stage: Stage) => Promise<void>;
};
