import { StringConstants } from '@/localisation/stringConstants';
import { sessionGuard } from '@/session/sessionCounter';
import { whenInView } from '../commands';
import { showAlertBanner } from './showAlertBanner';

/**
 * Says that nothing has come of what the client wanted on this page. On another one it would be taken for
 * the failure of what they do there, so it waits until they are back, unless the page has closed.
 */
export function showFailure(componentId: string): void {
  const sameSession = sessionGuard();
  const show = () => {
    if (sameSession()) showAlertBanner(StringConstants.somethingWentWrong());
  };
  whenInView(componentId, show, true);
}
