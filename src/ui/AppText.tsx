import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { TextProps } from 'react-native';
import { getStyle } from './appTextStyle';
import type { AppTextStyleProps } from './appTextStyle';
import { pressedByKey } from './pressedByKey';
import { fontFamilyFromText } from './theme';

export type AppTextProps = AppTextStyleProps &
  Pick<
    TextProps,
    | 'numberOfLines'
    | 'selectable'
    | 'accessible'
    | 'accessibilityHint'
    | 'accessibilityLabel'
    | 'onLayout'
    | 'onPress'
    | 'role'
    | 'testID'
  > & { children?: ReactNode };

/** Headings and body text. It doesn't follow the system's text size. */
export function AppText(props: AppTextProps) {
  const { children, numberOfLines, selectable, accessible, onLayout, onPress } = props;
  return (
    <Text
      allowFontScaling={false}
      style={getStyle(props)}
      numberOfLines={numberOfLines}
      selectable={selectable}
      accessible={accessible}
      accessibilityHint={props.accessibilityHint}
      accessibilityLabel={props.accessibilityLabel}
      onLayout={onLayout}
      onPress={onPress}
      role={props.role}
      testID={props.testID}
      {...(onPress && { tabIndex: 0, ...pressedByKey(props.role, onPress) })}
    >
      {children}
    </Text>
  );
}

/** `AppText` for callers that hold the face as its family name; an unknown one counts as none. */
export function AppTextOfFamily({
  font,
  ...props
}: Omit<AppTextProps, 'font'> & { font?: string }) {
  return <AppText {...props} font={font === undefined ? undefined : fontFamilyFromText(font)} />;
}
