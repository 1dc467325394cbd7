import { useEffect, type ReactNode } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { ImageTable } from '@/ui/images';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { DotsLoader } from '@/ui/loading/DotsLoader';
import { color } from '@/ui/theme';
import { fadeIn } from './fadeIn';

/** For how many milliseconds the picture has been seen before the app drew anything. */
export const seenBefore = (): number => 0;

/** The logo over the dots, or over what takes their place. */
export function SplashPicture({ children }: { children?: ReactNode }) {
  const logo = useAnimatedNumber(0);
  const dots = useAnimatedNumber(0);
  useEffect(() => {
    fadeIn(logo, 500);
    fadeIn(dots, 1000, 200);
  }, [logo, dots]);
  return (
    <>
      <Animated.View style={{ opacity: logo }}>
        <Image source={ImageTable.quorlensLogoWhite} style={styles.logo} resizeMode="cover" />
      </Animated.View>
      <View style={styles.below}>
        {children ?? (
          <Animated.View style={[styles.dots, { opacity: dots }]}>
            <DotsLoader color={color.white} size={12} />
          </Animated.View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // In the middle of the screen, where the system's launch screen shows it before.
  logo: { width: 202, height: 42, marginTop: 87 },
  // Whatever stands here, the logo keeps its place.
  below: { height: 87, alignItems: 'center' },
  dots: { marginTop: 16, padding: 32 },
});
