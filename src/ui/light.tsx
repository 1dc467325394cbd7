import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import type { ImageSourcePropType, TextStyle, ViewStyle } from 'react-native';

/**
 * For rows that come and go many times a second. A browser draws them without all that the toolkit's
 * own components can do, at a fraction of their cost. Styles use names that CSS knows, too.
 */

type Sides = 'Horizontal' | 'Vertical' | 'Start' | 'End';
type Foreign = `${'padding' | 'margin'}${Sides}` | 'lineHeight' | 'transform';

export type LightViewProps = { children?: ReactNode; style?: Omit<ViewStyle, Foreign> };
export type LightTextProps = { children?: ReactNode; style?: Omit<TextStyle, Foreign> };
export type LightImageProps = { source: ImageSourcePropType; size: number; isWhite?: boolean };

export const LightView = (props: LightViewProps) => <View {...props} />;

export const LightText = (props: LightTextProps) => <Text allowFontScaling={false} {...props} />;

export const LightImage = ({ source, size, isWhite }: LightImageProps) => (
  <Image
    source={source}
    style={{ width: size, height: size }}
    resizeMode="contain"
    tintColor={isWhite ? 'white' : undefined}
  />
);
