import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { isAndroid } from '@/core/devices';
import { AppText } from '../AppText';
import { color } from '../theme';
import { Touchable } from '../Touchable';

export const buttonContainerStyle: ViewStyle = {
  backgroundColor: color.transparent,
  alignItems: isAndroid ? 'flex-end' : 'flex-start',
  paddingVertical: 10,
};
export const textStyle: TextStyle = { marginRight: isAndroid ? 30 : 0 };
export const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 };

type TextButtonProps = {
  text: string;
  onPress?: () => void;
  customButtonContainerStyle?: StyleProp<ViewStyle>;
  /** Instead of the default text style, its margin included. */
  textStyles?: StyleProp<TextStyle>;
};

/** A text of one line that can be pressed. */
export const TextButton = (props: TextButtonProps) => (
  <Touchable
    onPress={props.onPress}
    hitSlop={hitSlop}
    style={[buttonContainerStyle, props.customButtonContainerStyle]}
  >
    <AppText
      numberOfLines={1}
      size={14}
      font={isAndroid ? 'BentonSansMedium' : 'BentonSansBook'}
      color={isAndroid ? color.white : color.navyBlue}
      style={props.textStyles ?? textStyle}
    >
      {props.text}
    </AppText>
  </Touchable>
);
