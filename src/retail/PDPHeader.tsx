import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { BackArrowIcon } from '@/ui/BackArrowIcon';
import { HeartOutlinedIcon, HeartSolidIcon, ShareIcon } from '@/ui/icons';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { Touchable } from '@/ui/Touchable';

type PDPHeaderProps = {
  onNavigateBack: () => void;
  isSaved: boolean;
  onToggleSave: () => void;
  onShare: () => void;
  /** Leaves nothing but the way back. */
  isError: boolean;
};

export const PDPHeader = (props: PDPHeaderProps) => (
  <View testID="PDPHeader" style={styles.bar}>
    <Touchable
      accessibilityLabel={StringConstants.backButton()}
      hitSlop={12}
      onPress={props.onNavigateBack}
    >
      <BackArrowIcon />
    </Touchable>
    {!props.isError && (
      <View style={styles.buttons}>
        <Touchable
          accessibilityLabel={StringConstants.share()}
          hitSlop={12}
          onPress={props.onShare}
        >
          <ShareIcon fill={ColorPalette.black} />
        </Touchable>
        <SaveIconButton active={props.isSaved} onPress={props.onToggleSave} />
      </View>
    )}
  </View>
);

type SaveIconButtonProps = { active: boolean; onPress: () => void };

/** A heart that fills. */
export function SaveIconButton({ active, onPress }: SaveIconButtonProps) {
  const opacity = useAnimatedNumber(0);
  useEffect(() => {
    Animated.timing(opacity, { toValue: active ? 1 : 0, duration: 200, useNativeDriver }).start();
  }, [active, opacity]);
  return (
    <Touchable
      testID="SaveIconButton"
      accessibilityLabel={StringConstants.save()}
      accessibilityState={{ selected: active }}
      hitSlop={12}
      pressedStyle={null}
      onPress={onPress}
    >
      <HeartOutlinedIcon testID="HeartOutlinedIcon" />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <HeartSolidIcon testID="HeartSolidIcon" />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 16,
    backgroundColor: ColorPalette.white,
  },
  buttons: { flexDirection: 'row', gap: 24 },
});
