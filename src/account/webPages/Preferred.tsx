import * as AppEnvironment from '@/core/settings/environment';
import { hideQuorlensHeaderFooterJs, hideTargetedPopups } from '@/core/vocabulary/constants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { renderLoading, useAuthHeader } from '@/navigation/SitePage';
import { WebViewScreen } from '@/navigation/WebViewScreen';
import './webPageArguments';

/** What the house's programme for its best clients is. */
export function Preferred({ componentId }: ScreenProps<'Preferred'>) {
  const headers = useAuthHeader();
  if (!headers) return renderLoading();
  return (
    <WebViewScreen
      componentId={componentId}
      url={AppEnvironment.getBrightspotPreferredUrl()}
      headers={headers}
      injectedJS={`${hideQuorlensHeaderFooterJs}${hideTargetedPopups}true;`}
    />
  );
}
