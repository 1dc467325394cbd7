import { addNavigationBreadcrumb } from '@/core/errors/errorReporting';
import { isScreenId } from '@/navigation/engine/components';
import {
  componentAppeared,
  componentDisappeared,
  type AppearedComponent,
} from '@/navigation/engine/events';
import { lastAppearedComponentId, lastDisappearedComponentId } from '@/navigation/screenLifecycle';
import { getScreen } from '@/navigation/screens';
import { screenType } from '@/navigation/screenTraits';
import { screenDidAppear } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import { visibleScreenSelector } from '@/session/globalStore/selectors';

/** Keeps the store's record of the visible screen, on which analytics and banners rely. */
function tellStore({ componentId, componentName, passProps }: AppearedComponent): void {
  if (!isScreenId(componentId)) return;
  const previous = visibleScreenSelector(store.getState());
  store.dispatch(
    screenDidAppear({
      componentId,
      componentName,
      previousComponentName: previous?.componentName ?? '',
      // The latest modal stack, carried on from screen to screen.
      rootComponentId:
        getScreen(componentName)?.screenType === screenType.ModalStack
          ? componentId
          : (previous?.rootComponentId ?? ''),
      screenArgs: passProps,
    }),
  );
  addNavigationBreadcrumb(componentName, passProps);
}

/** The store hears of a screen before those who watch for the last component that appeared. */
export function relayScreenEvents(): void {
  componentAppeared.subscribe(tellStore);
  componentAppeared.subscribe(({ componentId }) => lastAppearedComponentId.set(componentId));
  componentDisappeared.subscribe(({ componentId }) => lastDisappearedComponentId.set(componentId));
}
