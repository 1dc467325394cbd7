import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import * as AppNavigation from '@/navigation/commands';
import { useBackHandler } from '@/navigation/screenLifecycle';
import { SitePage, useAuthHeader } from '@/navigation/SitePage';
import type { WebPageFrameHandle } from '@/platform/WebPageFrame';
import { color } from '@/ui/theme';
import { staysInPage } from './markedLinks';

type Props = { componentId: string; address: string };

/** A page of the client's account. It says itself when it is to close or to step back. */
export function AccountPage({ componentId, address }: Props) {
  const page = useRef<WebPageFrameHandle>(null);
  const isOnStartPage = useRef(false);
  const canGoBack = useRef(false);
  const close = () => void AppNavigation.pop(componentId);

  useBackHandler(() => {
    // A page that has not come yet, or cannot be had, has no steps of its own to take.
    if (isOnStartPage.current || !canGoBack.current) close();
    else page.current?.goBack();
    return true;
  });

  const messages: Record<string, (() => void) | undefined> = {
    close,
    goBack: () => page.current?.goBack(),
    // The page says this when its start page comes and again when that goes.
    startPage: () => {
      isOnStartPage.current = !isOnStartPage.current;
    },
  };

  return (
    <SafeAreaView style={styles.screen}>
      <SitePage
        ref={page}
        url={address}
        headers={useAuthHeader()}
        onNavigationChange={(state) => {
          canGoBack.current = state.canGoBack;
        }}
        onMessage={(message) => messages[message]?.()}
        shouldLoad={staysInPage}
        onClose={close}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.white } });
