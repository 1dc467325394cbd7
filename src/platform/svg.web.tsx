import type { ComponentType, SVGProps } from 'react';
import { StyleSheet } from 'react-native';
import type { CircleProps, GProps, PathProps, RectProps, SvgProps } from 'react-native-svg';

/** Browsers draw vectors by themselves: lists that scroll fast have no time for a toolkit's. */
export const Svg = ({ accessibilityLabel, testID, style, ...props }: SvgProps) => (
  <svg
    {...(props as SVGProps<SVGSVGElement>)}
    role={accessibilityLabel === undefined ? undefined : 'img'}
    aria-label={accessibilityLabel}
    data-testid={testID}
    // In a row that is too narrow, pictures keep their size, as on phones.
    style={{ flexShrink: 0, ...(StyleSheet.flatten(style) as object) }}
  />
);

const element = <Props,>(name: string) => name as unknown as ComponentType<Props>;

export const Circle = element<CircleProps>('circle');
export const G = element<GProps>('g');
export const Path = element<PathProps>('path');
export const Rect = element<RectProps>('rect');
