import type { Stage } from '../e2e/journey';
import { play } from '../e2e/stage';
import { openBrowser } from '../scripts/chromium';
import { exportWebApp } from '../scripts/project';
import type { Measurement } from './measurement';

/** A measurement in the running app: with a window and a house of its own, as journeys have them. */
export const onStage =
  (name: string, measure: (stage: Stage) => Promise<Measurement[]>) =>
  async (): Promise<Measurement[]> => {
    await exportWebApp();
    const browser = await openBrowser();
    let measured: Measurement[] = [];
    const run = async (stage: Stage) => void (measured = await measure(stage));
    await play({ name, run, hasDrawnPictures: true }, browser, `dist/${name}.png`).finally(() =>
      browser.close(),
    );
    return measured;
  };
