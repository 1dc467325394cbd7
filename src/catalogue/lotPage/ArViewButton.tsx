import { useEffect } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { augmentedRealityOpened, type TrackedLot } from '@/analytics/screenAnalytics';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { AugmentedReality } from '@/utils';

type ArViewButtonProps = TrackedLot & {
  widthInMeters: number;
  heightInMeters: number;
  imageUrl: string;
};

/** Shows a lot in the client's own room. Its words leave after a moment, the sign stays. */
export function ArViewButton(props: ArViewButtonProps) {
  const { widthInMeters, heightInMeters, imageUrl, ...lot } = props;
  const fading = useAnimatedNumber(0);
  useEffect(() => {
    const motion = Animated.timing(fading, {
      toValue: 1,
      delay: 5000,
      duration: 150,
      useNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [fading]);
  return (
    <Touchable
      testID="arbutton"
      accessibilityLabel={StringConstants.arPressButton()}
      style={styles.row}
      onPress={() => {
        augmentedRealityOpened(lot);
        AugmentedReality?.openAR(widthInMeters, heightInMeters, 'mm', imageUrl, '');
      }}
    >
      <Image source={ImageTable.arLotDetail} style={styles.sign} />
      <Animated.View
        style={{
          opacity: fading.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
          transform: [
            { translateX: fading.interpolate({ inputRange: [0, 1], outputRange: [0, 24] }) },
          ],
        }}
      >
        <AppText color={color.black80}>{StringConstants.arPressButton()}</AppText>
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 32,
    marginLeft: 16,
    marginBottom: 8,
  },
  sign: { width: 54, height: 29 },
});
