import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { DotsLoader } from '@/ui/loading/DotsLoader';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { fadeIn } from './fadeIn';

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
  const logo = useAnimatedNumber(0);
  const dots = useAnimatedNumber(0);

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
    const timer = setTimeout(() => finishInTime(), maxScreenTimeInMs);
    fadeIn(logo, 500);
    fadeIn(dots, 1000, 200);
    return () => clearTimeout(timer);
  }, [logo, dots]);

  return (
    <View style={styles.screen} testID="splash-test-id">
      <Animated.View style={{ opacity: logo }}>
        <Image source={ImageTable.quorlensLogoWhite} style={styles.logo} resizeMode="cover" />
      </Animated.View>
      {hasFailed ? (
        <View style={styles.failure} role="alert">
          <AppText color={color.white}>{StringConstants.errorNetwork()}</AppText>
          <Touchable style={styles.retry} onPress={finish}>
            <AppText color={color.white}>{StringConstants.retry()}</AppText>
          </Touchable>
        </View>
      ) : (
        <Animated.View style={[styles.dots, { opacity: dots }]}>
          <DotsLoader color={color.white} size={12} />
        </Animated.View>
      )}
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
  logo: { width: 202, height: 42 },
  dots: { marginTop: 16, padding: 32 },
  failure: { alignItems: 'center', marginTop: 40, gap: 24 },
  retry: {
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.white,
  },
});
