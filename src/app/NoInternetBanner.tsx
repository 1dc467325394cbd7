import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getStatusBarHeight } from '@/core/devices';
import { useStore } from '@/core/stores/useStore';
import { StringConstants } from '@/localisation/stringConstants';
import { store } from '@/session/globalStore/globalStore';
import { hasInternetSelector } from '@/session/globalStore/selectors';
import { AppText } from '@/ui/AppText';
import { MovingView } from '@/ui/layers/MovingView';
import { color } from '@/ui/theme';

const slideIn = {
  animationName: {
    from: { transform: [{ translateY: -30 }] },
    to: { transform: [{ translateY: 0 }] },
  },
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
} as const;

/** Tells on every screen that the device is offline. */
export function NoInternetBanner() {
  const hasInternet = useStore(store, hasInternetSelector);
  const { top } = useSafeAreaInsets();
  if (hasInternet) return null;
  return (
    <View
      style={[
        styles.bar,
        Platform.OS === 'ios' && styles.over,
        // The system's clock, a notch or a camera may stand in the middle of its bar.
        top > 0 ? { paddingTop: top, height: top + 20 } : { height: getStatusBarHeight() },
      ]}
    >
      <MovingView style={slideIn}>
        <AppText size={11} font="BentonSansMedium" color={color.white}>
          {StringConstants.noInternetConnection()}
        </AppText>
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: color.navyBlue,
  },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
});
