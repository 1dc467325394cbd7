import { createListeners } from './listeners';

type Step = {
  handle: () => boolean;
  /** What the step leads back from; nothing where a handler is merely asked. */
  from?: 'page' | 'layer';
};

const steps: Step[] = [];
const changes = createListeners();

function add(step: Step): () => void {
  steps.push(step);
  changes.emit();
  return () => {
    const index = steps.indexOf(step);
    if (index === -1) return;
    steps.splice(index, 1);
    changes.emit();
  };
}

/** Asks `handler` at every step back, the newest first, until one answers that it took the step. */
export const onBack = (handler: () => boolean): (() => void) => add({ handle: handler });

const addStepFrom =
  (from: Step['from']) =>
  (stepBack: () => void): (() => void) =>
    add({
      handle: () => {
        stepBack();
        return true;
      },
      from,
    });

/** Announces a step back of its own that lies within a screen, as between the pages of an introduction. */
export const addBackPage = addStepFrom('page');

/** Announces an open sheet or dialog, which lies over everything: a step back of its own closes it. */
export const addBackLayer = addStepFrom('layer');

/** One step back, whoever asked for it. The answer tells whether anybody took it. */
export const goBack = (): boolean => [...steps].reverse().some((step) => step.handle());

/**
 * Asks every sheet and dialog to close: they lie over whatever opens, and who comes from outside
 * the app has not seen them.
 */
export const closeBackLayers = (): void => {
  for (const step of [...steps].reverse()) if (step.from === 'layer') step.handle();
};

/** How many steps back lie within the screen in front and over it. */
export const countBackSteps = (): number => steps.filter((step) => step.from).length;

/** Whether a sheet or a dialog lies over everything else. */
export const isCovered = (): boolean => steps.some((step) => step.from === 'layer');

export const onBackStepsChange = changes.add;
