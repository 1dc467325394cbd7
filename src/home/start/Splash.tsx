import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { seenBefore, SplashPicture } from './SplashPicture';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** Leads on to the next screen; where that fails, the splash offers another try. */
    Splash: { onFinish: () => Promise<void> };
  }
}

/** How long the splash is shown, in milliseconds. */
export const maxScreenTimeInMs = 1000;

export function Splash({ onFinish }: ScreenProps<'Splash'>) {
  const [hasFailed, setHasFailed] = useState(false);

  const finish = () => {
    setHasFailed(false);
    onFinish().catch((error: unknown) => {
      setHasFailed(true);
      logException({
        error,
        metadata: { level: Severity.Error, tags: { section: Section.Startup } },
      });
    });
  };
  const finishInTime = useEffectEvent(finish);
  useEffect(() => {
    const timer = setTimeout(() => finishInTime(), maxScreenTimeInMs - seenBefore());
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen} testID="splash-test-id">
      <SplashPicture>
        {hasFailed ? (
          <LiveRegion role="alert" text={StringConstants.errorNetwork()} style={styles.failure}>
            <AppText color={color.white}>{StringConstants.errorNetwork()}</AppText>
            <Touchable style={styles.retry} onPress={finish}>
              <AppText color={color.white}>{StringConstants.retry()}</AppText>
            </Touchable>
          </LiveRegion>
        ) : undefined}
      </SplashPicture>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.black,
  },
  failure: { alignItems: 'center', marginTop: 40, gap: 24 },
  retry: {
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.white,
  },
});
