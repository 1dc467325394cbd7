import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { hideAlertBannerByTag } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';

const tag = 'BID_REFUSED';

/** Says why a bid was not placed, if that is for whoever is here by now. */
export function showRefusal(message: string | undefined): void {
  if (message) showAlertBanner(message, { tag, isUrgent: true });
}

/** What is said of the last bid must not stand over the next one's success. */
export const hideRefusals = (): void => void store.dispatch(hideAlertBannerByTag(tag));
