import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { lastCacheClearTimestampKey } from '@/core/storageKeys';
import { AlertBannerList } from '@/navigation/alertBanners/AlertBannerList';
import { StatusBarGround } from '@/navigation/engine/StatusBarGround';
import { onAppStateChange } from '@/platform/appState';
import { clearImageCache } from '@/platform/imageCache';
import { getItem, setItem } from '@/platform/keyValueStore';
import { NoInternetBanner } from './NoInternetBanner';

const eightHours = 28_800_000;

/** Pictures of past sales would fill the device in time. */
async function clearImageCacheIfDue(now = Date.now()): Promise<void> {
  const stored = await getItem(lastCacheClearTimestampKey);
  if (stored !== null && now - parseInt(stored, 10) <= eightHours) return;
  clearImageCache();
  await setItem(lastCacheClearTimestampKey, String(now));
}

/** Every screen looks once; a look that failed is repeated when the app comes back to the front. */
function useImageCacheRule(): void {
  useEffect(() => {
    let isDone = false;
    const look = () => {
      if (isDone) return;
      clearImageCacheIfDue().then(
        () => {
          isDone = true;
        },
        () => undefined,
      );
    };
    look();
    return onAppStateChange((state) => {
      if (state === 'active') look();
    });
  }, []);
}

type MainViewProps = {
  componentName: string;
  /** Without one, the screen reads the insets that its surroundings have measured. */
  useSafeProvider?: boolean;
  children: ReactNode;
};

/** The banners over a screen, and the screen. */
export function MainView({ componentName, useSafeProvider = true, children }: MainViewProps) {
  useImageCacheRule();
  const Content = useSafeProvider ? SafeAreaProvider : View;
  return (
    <View style={styles.fill} testID="main-view-id">
      <StatusBarGround />
      <NoInternetBanner />
      <AlertBannerList componentName={componentName} />
      <Content style={styles.fill}>{children}</Content>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
