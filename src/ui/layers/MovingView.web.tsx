import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MovingView as OnPhones } from './MovingView';

type Keyframes = Record<string, ViewStyle>;
type Moving = Partial<Record<'animationDuration' | 'animationDelay', number | string>> & {
  animationName?: Keyframes;
};

const inCss = (name: string, by: unknown) =>
  `${name}(${String(by)}${typeof by === 'number' && name.startsWith('translate') ? 'px' : ''})`;

const cssTransform = (transform: ViewStyle['transform']) =>
  Array.isArray(transform)
    ? transform
        .flatMap((step) => Object.entries(step))
        .map(([name, by]) => inCss(name, by))
        .join(' ')
    : transform;

const known = new WeakMap<Keyframes, ViewStyle>();

/** The toolkit writes keyframes into the page's style sheet, once for each table of them. */
function writeKeyframes(keyframes: Keyframes): ViewStyle {
  const animationKeyframes = Object.fromEntries(
    Object.entries(keyframes).map(([step, { transform, ...style }]) => [
      step,
      transform ? { ...style, transform: cssTransform(transform) } : style,
    ]),
  );
  const { moving } = StyleSheet.create({ moving: { animationKeyframes } as ViewStyle });
  known.set(keyframes, moving);
  return moving;
}

const inMilliseconds = (time: number | string | undefined) =>
  typeof time === 'number' ? `${time}ms` : time;

/** Browsers run keyframes by themselves, so the first screens don't need the animation library. */
export function MovingView({ style, ...props }: ComponentProps<typeof OnPhones>) {
  const { animationName, animationDuration, animationDelay, ...still } = StyleSheet.flatten(
    style as ViewStyle,
  ) as ViewStyle & Moving;
  const times = {
    animationDuration: inMilliseconds(animationDuration),
    animationDelay: inMilliseconds(animationDelay),
  };
  return (
    <View
      {...(props as ComponentProps<typeof View>)}
      style={[
        still,
        animationName && [
          known.get(animationName) ?? writeKeyframes(animationName),
          times as object,
        ],
      ]}
    />
  );
}
