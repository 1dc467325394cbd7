import { hideQuorlensHeaderFooterJs, hideTargetedPopups } from '@/core/constants';
import * as AppEnvironment from '@/core/environment';
import type { ScreenProps } from '@/navigation/screenArguments';
import { WebViewScreen } from '@/navigation/WebViewScreen';
import { renderLoading, useAuthHeader } from './SitePage';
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
