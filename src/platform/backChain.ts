import { createListeners } from './listeners';

type Step = { handle: () => boolean; isLayer: boolean };

const steps: Step[] = [];
const changes = createListeners();

function add(step: Step): () => void {
  steps.push(step);
  changes.tell();
  return () => {
    const index = steps.indexOf(step);
    if (index === -1) return;
    steps.splice(index, 1);
    changes.tell();
  };
}

/** Asks `handler` at every step back, the newest first, until one answers that it took the step. */
export const onBack = (handler: () => boolean): (() => void) =>
  add({ handle: handler, isLayer: false });

/** Announces an open sheet or dialog: a step back of its own, which closes it. */
export const addBackLayer = (close: () => void): (() => void) =>
  add({
    handle: () => {
      close();
      return true;
    },
    isLayer: true,
  });

/** One step back, whoever asked for it. The answer tells whether anybody took it. */
export const goBack = (): boolean => [...steps].reverse().some((step) => step.handle());

/**
 * Asks every sheet and dialog to close: they lie over whatever opens, and who comes from outside
 * the app has not seen them.
 */
export const closeBackLayers = (): void => {
  for (const step of [...steps].reverse()) if (step.isLayer) step.handle();
};

export const openBackLayers = (): number => steps.filter((step) => step.isLayer).length;

export const onBackLayersChange = changes.add;
