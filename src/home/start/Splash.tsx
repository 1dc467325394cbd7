import { useEffect, useEffectEvent } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { ImageTable } from '@/ui/images';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { DotsLoader } from '@/ui/loading/DotsLoader';
import { color } from '@/ui/theme';
import { fade } from './fade';

/** How long the splash is shown, in milliseconds. */
export const maxScreenTimeInMs = 1000;

export function Splash({ onFinish }: { onFinish: () => void }) {
  const logo = useAnimatedNumber(0);
  const dots = useAnimatedNumber(0);

  const finish = useEffectEvent(onFinish);
  useEffect(() => {
    const timer = setTimeout(() => finish(), maxScreenTimeInMs);
    fade(logo, { duration: 500 });
    fade(dots, { duration: 1000, delay: 200 });
    return () => clearTimeout(timer);
  }, [logo, dots]);

  return (
    <View style={styles.screen} testID="splash-test-id">
      <Animated.View style={{ opacity: logo }}>
        <Image source={ImageTable.quorlensLogoWhite} style={styles.logo} resizeMode="cover" />
      </Animated.View>
      <Animated.View style={[styles.dots, { opacity: dots }]}>
        <DotsLoader color={color.white} size={12} />
      </Animated.View>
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
});
