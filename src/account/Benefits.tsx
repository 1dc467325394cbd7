import { hideQuorlensHeaderFooterJs } from '@/core/constants';
import { isAndroid } from '@/core/devices';
import * as AppEnvironment from '@/core/environment';
import type { ScreenProps } from '@/navigation/screenArguments';
import { WebViewScreen } from '@/navigation/WebViewScreen';
import { renderLoading, useAuthHeader } from './SitePage';
import './webPageArguments';

/** What a member of the programme is entitled to. */
export function Benefits({ componentId }: ScreenProps<'Benefits'>) {
  const headers = useAuthHeader();
  if (!headers) return renderLoading();
  return (
    <WebViewScreen
      componentId={componentId}
      url={AppEnvironment.getBenefitsUrl() ?? AppEnvironment.getBrightspotPreferredUrl()}
      headers={headers}
      injectedJS={`${hideQuorlensHeaderFooterJs}true;`}
      extraStyle={isAndroid && { marginTop: 16 }}
      isIncognito
      isCacheEnabled={false}
    />
  );
}
