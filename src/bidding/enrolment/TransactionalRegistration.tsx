import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { retryUntilDone } from '@/auction/retryUntilDone';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import * as AppEnvironment from '@/core/settings/environment';
import { useStore } from '@/core/stores/useStore';
import { mapLanguageLocale } from '@/localisation/language';
import { getLanguage } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { SitePage } from '@/navigation/SitePage';
import { navigateToWebView } from '@/navigation/webPages';
import type { WebPageFrameHandle } from '@/platform/WebPageFrame';
import { store } from '@/session/globalStore/globalStore';
import { hasInternetSelector } from '@/session/globalStore/selectors';
import { fetchProfile, refreshToken } from '@/session/globalStore/thunks';
import { sessionGuard } from '@/session/sessionCounter';
import { isAllowedToBid } from '@/session/user/userRules';
import * as UserStore from '@/session/user/userStore';
import { color } from '@/ui/theme';
import { NoConnectionOverlay } from '@/ui/webPages/NoConnectionOverlay';
import { WebViewLoadingIndicator } from '@/ui/webPages/WebViewLoadingIndicator';
import { howToUploadIdRegex, isIOS } from '@/utils';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    TransactionalRegistration: {
      /** Where the client comes from: "place-bid" or "my-account". */
      origin?: string;
      /** False for a client who only adds what is missing. */
      showVerifyAccount?: boolean;
      /** Runs after a completed registration, once the client may bid. */
      nextStep?: () => void;
      accountMenuComponentId?: string;
      isUserLoggedIn?: boolean;
      isLoggedIn?: boolean;
      completeRegistration?: boolean;
      source?: string;
    };
  }
}

/** The site's answer changes what the client may do: token and profile are asked for anew. */
async function renewProfile(): Promise<void> {
  void store.dispatch(refreshToken());
  await store.dispatch(fetchProfile());
}

/**
 * All that the app offers follows from the client's status, so the house is asked until it has told the
 * new one. Only the first question is waited for.
 */
async function learnStatus(): Promise<void> {
  const sameSession = sessionGuard();
  const ask = async () => !sameSession() || (await UserStore.updateUserStatus()).ok;
  if (!(await ask())) retryUntilDone(ask).start();
}

/** The pages of the house's site on which a client becomes one who may bid. */
export function TransactionalRegistration({
  componentId,
  origin,
  showVerifyAccount = true,
  nextStep,
}: ScreenProps<'TransactionalRegistration'>) {
  const hasInternet = useStore(store, hasInternetSelector);
  /** While the house is asked what the client may do by now. */
  const [isAsking, setAsking] = useState(false);
  const reached = useRef<'exit' | 'upload'>(undefined);
  const page = useRef<WebPageFrameHandle>(null);
  const close = () => AppNavigation.dismissModal(componentId);

  const finish = async () => {
    reached.current = 'exit';
    setAsking(true);
    await renewProfile();
    await learnStatus();
    // Who has left the page by now, or signed out, is led no further.
    const isAwaited = AppNavigation.isStillAt(componentId);
    await close();
    if (!isAwaited || !nextStep || !UserStore.isAllowedToBid()) return;
    addActionBreadcrumb('auth', 'Finished transaction registration and user is allowed to bid');
    nextStep();
  };

  /** Where the site explains the upload, it takes the form's place for those who may upload. */
  const offerUpload = async (showHelp?: () => void) => {
    if (reached.current) return;
    reached.current = 'upload';
    setAsking(true);
    void renewProfile();
    await UserStore.updateUserStatus();
    // The form, sent just before, may have ended meanwhile.
    if (reached.current !== 'upload') return;
    const isAwaited = AppNavigation.isStillAt(componentId);
    if (isAwaited && UserStore.isAllowedToUploadId()) {
      addActionBreadcrumb('auth', 'Should upload id before continue');
      void close();
      return void AppNavigation.navigateToModal('RefinitivIdUpload');
    }
    reached.current = undefined;
    setAsking(false);
    if (isAwaited) showHelp?.();
  };

  const shouldLoad = (url: string) => {
    if (url.startsWith(AppEnvironment.getTransactionalExitUrl())) {
      if (reached.current !== 'exit') void finish();
      return false;
    }
    if (!howToUploadIdRegex.test(url)) return true;
    // Over the form, which keeps what the client has filled in.
    void offerUpload(() => navigateToWebView(url));
    return false;
  };

  // Who was let in on the form of another page finds no empty one when they come back.
  const mayBid = useStore(UserStore.InternalStore, ({ status }) => isAllowedToBid(status));
  const closeIfCovered = useEffectEvent(() => {
    if (reached.current !== 'exit' && !AppNavigation.isStillAt(componentId)) void close();
  });
  useEffect(() => {
    if (mayBid) closeIfCovered();
  }, [mayBid]);

  // A page that is there keeps what the client has filled in, however often the connection breaks.
  const isThere = useRef(false);
  const fetchPage = () => {
    if (!isThere.current) page.current?.reload();
  };
  const goOnline = useEffectEvent(fetchPage);
  const wasOffline = useRef(false);
  useEffect(() => {
    if (hasInternet && wasOffline.current) goOnline();
    wasOffline.current = !hasInternet;
  }, [hasInternet]);

  const leave = useEffectEvent(() => {
    if (reached.current !== 'upload') void store.dispatch(refreshToken());
    if (reached.current) void UserStore.fetchUserProfileInfo();
    if (reached.current === 'upload') void UserStore.updateUserDetails();
  });
  useEffect(() => () => leave(), []);

  return (
    <KeyboardAvoidingView
      behavior={isIOS ? 'padding' : undefined}
      style={styles.fill}
      testID="transactional-registration"
    >
      <SafeAreaView style={styles.fill} edges={['top']}>
        <SitePage
          ref={page}
          url={AppEnvironment.getTransactionalBaseUrl(
            showVerifyAccount,
            origin,
            mapLanguageLocale(getLanguage()),
          )}
          headers={contentAuthorisation}
          shouldLoad={shouldLoad}
          onLoadEnd={({ code }) => {
            isThere.current = code === undefined;
          }}
          onNavigationChange={({ url }) => {
            // The page can get there by a script of its own, too.
            if (howToUploadIdRegex.test(url)) void offerUpload();
          }}
          onClose={() => void close()}
        />
        {isAsking ? <WebViewLoadingIndicator /> : null}
      </SafeAreaView>
      <NoConnectionOverlay hasInternet={hasInternet} onReload={fetchPage} />
    </KeyboardAvoidingView>
  );
}

const contentAuthorisation = { Authorization: AppEnvironment.getBrightspotBasicAuthToken() };

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: color.white },
});
