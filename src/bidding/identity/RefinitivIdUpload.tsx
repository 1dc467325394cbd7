import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { QualIdUrlDocument } from '@/api/enrolment';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { getLanguage, type AppLanguage } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { WebPageFrame } from '@/platform/WebPageFrame';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { useFailure } from '@/session/useFailure';
import { auth0Id } from '@/session/user/userInfo';
import { updateUserDetails } from '@/session/user/userStore';
import { color } from '@/ui/theme';
import { IdUploadErrorView } from './IdUploadErrorView';
import { IdUploadLoadingOverlay } from './IdUploadLoadingOverlay';

/** The service that checks documents sends the client here when it is done. */
const redirectUrl = 'quorlens://closeidupload';

const languages: Record<AppLanguage, string> = {
  en: 'en',
  is: 'en',
  fr: 'fr',
  'zh-Hant': 'zh-Hant',
  'zh-Cn': 'zh-Hans',
};

/** The service's address comes with a query, to which the client's own is added. */
function uploadAddress(address: string, userId: string): string {
  const user = userId && `&ajs_uid=${userId}`;
  return `${address}&language=${languages[getLanguage()]}${user}`;
}

/** Takes a photograph of the client's identity document, on the page of the service that checks it. */
export function RefinitivIdUpload({ componentId }: ScreenProps<'RefinitivIdUpload'>) {
  const answer = useOperation(
    QualIdUrlDocument,
    { redirectUrl },
    { context: clientApiContext, fetchPolicy: 'no-cache' },
  );
  const address = answer.state === 'ready' ? answer.data.refinitiv?.qualIdUrl : undefined;
  const [isRetrying, setRetrying] = useState(false);
  const [hasPageFailed, setPageFailed] = useState(false);

  useFailure(answer, (error) =>
    logException({
      error,
      errorMessage: 'Failed to fetch qualId url',
      metadata: { level: Severity.Error, tags: { section: Section.IdUpload } },
    }),
  );

  const close = () => {
    void updateUserDetails();
    void AppNavigation.dismissModal(componentId);
  };

  const draw = () => {
    if (address && !hasPageFailed) {
      return (
        <WebPageFrame
          source={{ uri: uploadAddress(address, auth0Id()) }}
          shouldLoad={(url) => {
            if (url !== redirectUrl) return true;
            close();
            return false;
          }}
          renderLoading={() => <IdUploadLoadingOverlay />}
          onError={() => setPageFailed(true)}
        />
      );
    }
    if (answer.isLoading && !isRetrying) return <IdUploadLoadingOverlay />;
    return (
      <IdUploadErrorView
        queryLoading={answer.isLoading}
        onClose={close}
        onRetry={() => {
          setRetrying(true);
          void answer.reload().then(() => setPageFailed(false));
        }}
      />
    );
  };
  return <SafeAreaView style={styles.screen}>{draw()}</SafeAreaView>;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.white } });
