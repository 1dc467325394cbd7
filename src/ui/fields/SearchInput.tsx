import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { Animated, Easing, Keyboard, StyleSheet, TextInput, View } from 'react-native';
import type {
  ColorValue,
  GestureResponderEvent,
  StyleProp,
  TextInputProps,
  ViewStyle,
} from 'react-native';
import { ColorPalette } from '@/core/colors';
import { addTouchBreadcrumb } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { typesOnScreen } from '@/platform/hostDevice';
import { Path, Svg } from '@/platform/svg';
import { BackArrowIcon } from '../BackArrowIcon';
import { TertiaryButton } from '../buttons/PressableButton';
import { CloseCircleFilled24 } from '../iconSet';
import { useAnimatedNumber } from '../layers/motion';
import { color, largestScale } from '../theme';
import { Touchable } from '../Touchable';
import { BodyRegular14, typographyStyles } from '../typography';

type SearchInputProps = Pick<
  TextInputProps,
  | 'value'
  | 'placeholder'
  | 'autoFocus'
  | 'onFocus'
  | 'onBlur'
  | 'underlineColorAndroid'
  | 'returnKeyType'
  | 'onSubmitEditing'
  | 'testID'
> & {
  onChangeText?: (text: string) => void;
  onClear?: () => void;
  onCancel?: (event?: GestureResponderEvent) => void;
  /** Shows Cancel without the focus, too. */
  fixedCancel?: boolean;
  hideCancel?: boolean;
  /** A back button at the left in place of Cancel. */
  cancelIsDismiss?: boolean;
  backgroundColor?: string;
  focusedBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
};

/** Colours can't be mixed on the animation thread. */
const moveTo = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.ease,
    useNativeDriver: false,
  }).start();

/** The app's search field. The caller keeps its text. */
export function SearchInput({ ref, ...props }: SearchInputProps) {
  const { value = '', testID, cancelIsDismiss, fixedCancel, hideCancel } = props;
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);

  const [isFocused, setFocused] = useState(value !== '');
  // Follows the caller's text, and runs ahead of it while the field is edited or emptied.
  const [shownText, setShownText] = useState({ value, hasText: value !== '' });
  if (shownText.value !== value) setShownText({ value, hasText: value !== '' });
  const setHasText = (hasText: boolean) => setShownText({ value, hasText });

  const focus = useAnimatedNumber(0);
  const clear = useAnimatedNumber(value === '' ? 0 : 1);
  useEffect(() => moveTo(clear, shownText.hasText ? 1 : 0, 150), [clear, shownText.hasText]);

  const empty = () => {
    field.current?.clear();
    setHasText(false);
  };
  const cancel = (event?: GestureResponderEvent) => {
    Keyboard.dismiss();
    empty();
    props.onCancel?.(event);
  };
  const backgroundColor = focus.interpolate({
    inputRange: [0, 1],
    outputRange: [
      props.backgroundColor ?? ColorPalette.grey20Rgba,
      props.focusedBackgroundColor ?? ColorPalette.grey20Rgba,
    ],
  }) as unknown as ColorValue;

  return (
    <View style={[styles.row, props.style]}>
      {cancelIsDismiss && (
        <View style={styles.back}>
          <TertiaryButton
            icon={<BackArrowIcon />}
            accessibilityLabel={StringConstants.cancelSearchAccessibilityLabel()}
            onPress={cancel}
          />
        </View>
      )}
      <Animated.View style={[styles.box, { backgroundColor }]}>
        <Magnifier />
        <TextInput
          maxFontSizeMultiplier={largestScale}
          ref={field}
          value={value}
          testID={testID}
          autoFocus={props.autoFocus}
          placeholder={props.placeholder}
          placeholderTextColor={color.grey80}
          accessibilityLabel={props.placeholder}
          underlineColorAndroid={props.underlineColorAndroid}
          returnKeyType={props.returnKeyType}
          onSubmitEditing={props.onSubmitEditing}
          // The keyboard would cover what was found. Without one the focus stays in its place.
          blurOnSubmit={typesOnScreen}
          spellCheck={false}
          autoCorrect={false}
          autoCapitalize="none"
          style={styles.field}
          onPressIn={() => addTouchBreadcrumb('Search Input')}
          onChangeText={(text) => {
            setHasText(text !== '');
            props.onChangeText?.(text);
          }}
          onFocus={(event) => {
            setFocused(true);
            moveTo(focus, 1, 300);
            props.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            moveTo(focus, 0, 300);
            props.onBlur?.(event);
          }}
        />
        <Animated.View
          style={{
            opacity: clear,
            transform: [
              { scale: clear.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] }) },
            ],
          }}
        >
          <Touchable
            keepsFocus
            testID={`${testID}-clear`}
            accessibilityLabel={StringConstants.clearSearchAccessibilityLabel()}
            touchLabel="Clear Search Input"
            tabIndex={shownText.hasText ? 0 : -1}
            onPress={() => {
              empty();
              props.onClear?.();
            }}
          >
            <CloseCircleFilled24 />
          </Touchable>
        </Animated.View>
      </Animated.View>
      {!cancelIsDismiss && !hideCancel && (fixedCancel || isFocused) && (
        <Touchable
          keepsFocus
          testID={`${testID}-cancel`}
          accessibilityLabel={StringConstants.cancelSearchAccessibilityLabel()}
          touchLabel={StringConstants.cancelSearchAccessibilityLabel()}
          // It goes with the field's focus: the Tab key would come to nothing.
          tabIndex={fixedCancel ? 0 : -1}
          style={styles.cancel}
          onPress={cancel}
        >
          <BodyRegular14 style={styles.cancelText}>{StringConstants.cancel()}</BodyRegular14>
        </Touchable>
      )}
    </View>
  );
}

const Magnifier = () => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" style={styles.magnifier}>
    <Path
      d="M2.295 9.18a6.895 6.895 0 1 0 13.79 0a6.895 6.895 0 1 0 -13.79 0zM14.1 14.1L17.25 17.25"
      stroke={color.grey100}
      strokeWidth={1.25}
      strokeLinecap="round"
    />
  </Svg>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  back: { marginLeft: -16 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    padding: 10,
    borderRadius: 6,
  },
  magnifier: { marginRight: 12 },
  field: {
    ...typographyStyles.bodyRegular14,
    color: color.black,
    flex: 1,
    minWidth: 0,
    marginRight: 8,
    // The box shows the focus. A width of 0 wouldn't take away a browser's own ring.
    outlineStyle: 'none' as 'solid',
    // As high as its box, which so takes every touch.
    height: 40,
  },
  cancel: { marginLeft: 8, alignItems: 'flex-end', paddingVertical: 8, paddingLeft: 8 },
  cancelText: { color: color.grey100, textAlign: 'right' },
});
