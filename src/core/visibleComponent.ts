import { visibleScreen, type VisibleScreen } from './ports';

/** The screen that is in view, as the navigation tells it. */
export const getVisibleComponent = (): VisibleScreen | undefined => visibleScreen.get()();
export const getComponentId = (): string | undefined => getVisibleComponent()?.componentId;
export const getComponentName = (): string | undefined => getVisibleComponent()?.componentName;
