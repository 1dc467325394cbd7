import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import type { LoginScreenSource } from '@/analytics/enums';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { useObservable } from '@/core/stores/observable';
import { useStore } from '@/core/stores/useStore';
import { AUTH0_ERROR_CODES } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useBackHandler, useTopBarButtons } from '@/navigation/screenLifecycle';
import { buttonType } from '@/navigation/topBar';
import { openAddress } from '@/platform/links';
import { WebPageFrame, type WebPageFrameHandle } from '@/platform/WebPageFrame';
import { getLoginUrl, getSignupUrl, retryTokenRefresh, useToken } from '@/session/authIndex';
import { loginFailed } from '@/session/events';
import { store } from '@/session/globalStore/globalStore';
import * as UserContext from '@/session/user/userContext';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';
import { color } from '@/ui/theme';
import { NoConnectionOverlay } from '@/ui/webPages/NoConnectionOverlay';
import { WebViewLoadingIndicator } from '@/ui/webPages/WebViewLoadingIndicator';
import { loginDestination } from './loginDestination';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** Arguments that the screen leaves unread are told to analytics. */
    Login: {
      source?: LoginScreenSource;
      /** Runs after the login, or, with `completeRegistration`, once the client may bid. */
      nextStep?: () => void;
      /** Shows the page for new clients. */
      signup?: boolean;
      /** The client wants to bid: who may not yet is led on to the registration. */
      completeRegistration?: boolean;
      /** Runs once the screen has gone, whichever way. */
      modalClosed?: () => void;
      origin?: string;
      testID?: string;
      showVerifyAccount?: boolean;
      isLoggingInFromPlaceBid?: boolean;
      isUserLoggedIn?: boolean;
    };
  }
}

const { TIMEOUT_IOS, TIMEOUT_ANDROID } = AUTH0_ERROR_CODES;

/** A page says "timed out" with the code that iOS has for it. */
function saysTimedOut(message: string): boolean {
  try {
    return (JSON.parse(message) as { statusCode?: number } | null)?.statusCode === TIMEOUT_IOS;
  } catch {
    return false;
  }
}

/** The identity provider's page, and what follows once the client is signed in. */
export function LoginScreen({
  componentId,
  signup = false,
  completeRegistration = false,
  nextStep,
  modalClosed,
  origin,
  testID = '',
}: ScreenProps<'Login'>) {
  const hasInternet = useStore(store, (state) => state.hasInternet);
  const isLoggedIn = useToken() !== undefined;
  const { status, profile } = UserContext.useUserContext().user;
  const hasLoadFailed = useObservable(UserContext.hasLoadFailed);

  const [address, setAddress] = useState('');
  const [trouble, setTrouble] = useState<'timed out' | 'refused'>();
  const [attempt, setAttempt] = useState(0);
  const page = useRef<WebPageFrameHandle>(null);
  const [hasLoaded, setLoaded] = useState(false);
  const isOutside = useRef(false);
  const isClosed = useRef(false);
  const lastEnd = useRef('');

  const close = () => {
    isClosed.current = true;
    void AppNavigation.dismissModal(componentId);
  };

  // The page

  useEffect(() => {
    if (isLoggedIn) return;
    // Who only lacks a new token may have it by now, and need no page.
    void retryTokenRefresh();
    let isCurrent = true;
    (signup ? getSignupUrl() : getLoginUrl()).then(
      (url) => isCurrent && setAddress(url),
      () => isCurrent && setTrouble('refused'),
    );
    return () => {
      isCurrent = false;
    };
  }, [isLoggedIn, signup, attempt]);

  const hasFailed = isLoggedIn ? hasLoadFailed : trouble === 'refused';
  // The page comes anew with the connection.
  if (!hasInternet && trouble === 'timed out') setTrouble(undefined);

  useEffect(
    () =>
      loginFailed.subscribe(() => {
        // A link may have covered the page since it has sent the code, or have opened another login.
        if (lastEnd.current) setTrouble('refused');
      }),
    [],
  );

  const startAgain = () => {
    lastEnd.current = '';
    setAddress('');
    setTrouble(undefined);
    setAttempt(attempt + 1);
  };

  /** Whether the page itself may go there. */
  const follow = (url: string): boolean => {
    const destination = loginDestination(url);
    // Some systems tell of it twice, and a code serves once.
    if (destination === 'end' && url !== lastEnd.current) {
      lastEnd.current = url;
      setAddress('');
      void openAddress(url);
    }
    if (destination === 'bare consent') setAddress(`${url}&hideHeader`);
    if (destination === 'outside' && !isOutside.current) {
      isOutside.current = true;
      const onBack = () => {
        isOutside.current = false;
      };
      void AppNavigation.navigateToScreen('RegistrationWebView', componentId, { url, onBack });
    }
    return destination === 'inside';
  };

  const reload = () => {
    if (!hasInternet) return;
    if (hasLoaded) page.current?.postMessage('reset');
    else page.current?.reload();
    setTrouble(undefined);
  };

  // What follows

  const goOn = useEffectEvent(() => {
    if (isClosed.current) return;
    if (isLoggedIn && !AppNavigation.isStillAt(componentId)) {
      // The client has signed in elsewhere, and goes on there.
      close();
    } else if (isLoggedIn && !completeRegistration) {
      addActionBreadcrumb({ category: 'auth', message: 'Successfully logged in' });
      nextStep?.();
      close();
    } else if (profile.deduped) {
      close();
    } else if (status?.__typename === 'TransactionalUserStatus') {
      nextStep?.();
      close();
    } else if (status) {
      isClosed.current = true;
      addActionBreadcrumb({ category: 'auth', message: 'Going to transaction registration flow' });
      void AppNavigation.resetStackRoot(
        'TransactionalRegistration',
        componentId,
        { completeRegistration: true, isLoggedIn, nextStep, origin, showVerifyAccount: true },
        false,
      );
    }
  });
  useEffect(() => goOn(), [isLoggedIn, completeRegistration, profile, status]);

  // Closing by the user

  const tellClosed = useEffectEvent(() => modalClosed?.());
  useEffect(() => () => tellClosed(), []);

  useTopBarButtons((buttonId) => {
    if (buttonId === buttonType.Close) close();
  });

  useBackHandler(() => {
    if (!isLoggedIn) close();
    return true;
  });

  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      style={styles.container}
      testID="login-webview-test-id"
    >
      {/* A page that is there keeps what has been typed, however often the connection breaks. */}
      {(hasInternet || hasLoaded) && !isLoggedIn && address !== '' ? (
        <WebPageFrame
          ref={page}
          source={{ uri: address }}
          style={styles.page}
          shouldLoad={follow}
          onNavigationChange={({ url }) => {
            // Some systems only tell of a page once it is on its way.
            if (loginDestination(url) === 'outside') {
              page.current?.stopLoading();
              if (Platform.OS === 'android') page.current?.goBack();
            }
            follow(url);
          }}
          onLoadEnd={({ code }) => {
            setLoaded(code === undefined);
            if (!code)
              addActionBreadcrumb({ category: 'auth', message: 'Loaded login page successfully' });
          }}
          onError={({ code }) =>
            setTrouble(code === TIMEOUT_IOS || code === TIMEOUT_ANDROID ? 'timed out' : 'refused')
          }
          onMessage={(message) => {
            if (saysTimedOut(message)) setTrouble('timed out');
          }}
          renderLoading={() => <WebViewLoadingIndicator />}
          testID={testID}
        />
      ) : hasInternet && !hasFailed ? (
        <WebViewLoadingIndicator />
      ) : null}
      {hasInternet && hasFailed ? (
        <RetryOverlay
          message={StringConstants.unknownError()}
          onRetry={isLoggedIn ? UserContext.loadUser : startAgain}
        />
      ) : (
        <NoConnectionOverlay
          hasInternet={hasInternet}
          timedOut={trouble === 'timed out'}
          onReload={reload}
          testID={`${testID}-noInternet`}
        />
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: color.white },
  page: { flex: 1, backgroundColor: color.white },
});
