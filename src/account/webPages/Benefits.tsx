import * as AppEnvironment from '@/core/settings/environment';
import { hideQuorlensHeaderFooterJs, hideTargetedPopups } from '@/core/vocabulary/constants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { renderLoading, useAuthHeader } from '@/navigation/SitePage';
import { WebViewScreen } from '@/navigation/WebViewScreen';
import { isAndroid } from '@/utils';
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
      injectedJS={`${hideQuorlensHeaderFooterJs}${hideTargetedPopups}true;`}
      extraStyle={isAndroid && { marginTop: 16 }}
      isIncognito
      isCacheEnabled={false}
    />
  );
}
