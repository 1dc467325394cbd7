import { StyleSheet } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { color, face, fontFamilyToText } from './theme';
import type { FontName } from './theme';

const headings = { h1: 30, h2: 24, h3: 18, h4: 16 } as const;
type Heading = keyof typeof headings;
type Level = Heading | 'body';

export type AppTextStyleProps = Partial<Record<Heading, boolean>> & {
  smallText?: boolean;
  xSmallText?: boolean;
  size?: number;
  font?: FontName;
  color?: string;
  textDecorationLine?: string;
  style?: StyleProp<TextStyle>;
};

export const getHeading = (flags: Partial<Record<Heading, boolean>>): Level =>
  (Object.keys(headings) as Heading[]).find((level) => flags[level]) ?? 'body';

export function getTextSize({ size, smallText, xSmallText }: AppTextStyleProps): number {
  if (size !== undefined) return size;
  if (smallText) return 12;
  return xSmallText ? 10 : 14;
}

/** A heading's own size wins over the size that was chosen for body text. */
export const getSize = (level: Level, textSize: number) => ({
  fontSize: level === 'body' ? textSize : headings[level],
});

export const getFont = (font: FontName | undefined, level: Level) =>
  face(fontFamilyToText(font ?? (level === 'body' ? 'BentonSansBook' : 'MercuryDisplayRoman')));

export const getColor = (given?: string) => ({ color: given ?? color.black90 });

export const getTextAlignment = () => ({ textAlign: 'left' }) as const;

export const getTextDecorationLine = (line?: string) =>
  ({
    textDecorationLine:
      line === 'line-through' || line === 'underline line-through' ? line : 'none',
  }) as const;

const looks = new Map<string, TextStyle>();

/** Texts that look the same share one style: a browser then shares its rules, too. */
export function getStyle(props: AppTextStyleProps): StyleProp<TextStyle> {
  const level = getHeading(props);
  const { fontSize } = getSize(level, getTextSize(props));
  const key = [level, fontSize, props.color, props.font, props.textDecorationLine].join();
  let look = looks.get(key);
  if (!look) {
    ({ look } = StyleSheet.create({
      look: {
        fontSize,
        ...getColor(props.color),
        ...getFont(props.font, level),
        ...getTextAlignment(),
        ...getTextDecorationLine(props.textDecorationLine),
      },
    }));
    looks.set(key, look);
  }
  return [look, props.style];
}
