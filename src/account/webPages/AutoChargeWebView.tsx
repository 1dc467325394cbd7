import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { configuration } from '@/core/settings/configuration';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { SitePage, useAuthHeader } from '@/navigation/SitePage';
import { color } from '@/ui/theme';
import { marker, staysInPage } from './markedLinks';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AutoChargeWebView: {
      url: string;
      /** Runs once the screen has gone. */
      onClose?: () => void;
    };
  }
}

const { productionSite, stagingSite, stagingWebFront } = configuration;

/** The payment form ends on one of these. */
const homePages = new Set(
  [productionSite, stagingSite, stagingWebFront].flatMap((origin) =>
    ['', '/', '/en/', '/fr/', '/zh-hant/', '/zh-hans/'].map((path) => origin + path),
  ),
);

/** Where an account gets a payment method for sales that charge the buyer by themselves. */
export function AutoChargeWebView({ componentId, url, onClose }: ScreenProps<'AutoChargeWebView'>) {
  const isClosing = useRef(false);
  const close = async () => {
    // The form's last page is told of several times.
    if (isClosing.current) return;
    isClosing.current = true;
    try {
      await AppNavigation.dismissModal(componentId);
      onClose?.();
    } catch (error) {
      isClosing.current = false;
      logException({
        error: new Error(`Failed to dismiss modal: ${error instanceof Error ? error.message : ''}`),
        metadata: { level: Severity.Warning, tags: { section: Section.Navigation } },
      });
    }
  };
  useTopBarButtons((buttonId) => {
    if (buttonId === 'closeWebView') void close();
  });
  return (
    <SafeAreaView style={styles.screen}>
      <SitePage
        url={url}
        headers={useAuthHeader()}
        onNavigationChange={(page) => {
          if (homePages.has(page.url)) void close();
        }}
        // Here the mark counts in small letters only.
        shouldLoad={(address, isPressed) =>
          !address.includes(marker) || staysInPage(address, isPressed)
        }
        onClose={() => void close()}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.white } });
