import { Section } from '@/core/errors/errorReporting';
import { createEvent } from '@/core/stores/event';

export type AppearedComponent = {
  componentId: string;
  componentName: string;
  passProps: Record<string, unknown>;
};

export const componentAppeared = createEvent<AppearedComponent>(Section.Navigation);
export const componentDisappeared = createEvent<{ componentId: string }>(Section.Navigation);
/** Told after the screen beneath has appeared, with the id of the modal's first component. */
export const modalDismissed = createEvent<{ componentId: string }>(Section.Navigation);
export const topBarButtonPressed = createEvent<{ buttonId: string; componentId: string }>(
  Section.Navigation,
);
export const bottomTabPressed = createEvent<{ tab: number }>(Section.Navigation);
