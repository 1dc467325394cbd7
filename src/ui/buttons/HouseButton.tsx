import { QuorlensButton } from './QuorlensButton';
import type { QuorlensButtonProps, QuorlensButtonStyle } from './QuorlensButton';

const styles = {
  Primary: 'primary',
  Transparent: 'transparent',
  Secondary: 'secondary',
  None: 'none',
  Plain: 'plain',
  Blue: 'blue',
  BorderlessBlue: 'borderlessBlue',
  Gold: 'gold',
} as const satisfies Record<string, QuorlensButtonStyle>;

export type ButtonStyle = keyof typeof styles;

export const buttonStyleToText = (style: ButtonStyle): QuorlensButtonStyle => styles[style];

export const buttonStyleFromText = (text: string): ButtonStyle | undefined =>
  (Object.keys(styles) as ButtonStyle[]).find((style) => styles[style] === text);

type HouseButtonProps = Omit<QuorlensButtonProps, 'buttonStyle' | 'testID'> & {
  buttonStyle?: ButtonStyle;
};

/** `QuorlensButton` for callers that hold the style by its name. */
export const HouseButton = ({ buttonStyle = 'None', ...props }: HouseButtonProps) => (
  <QuorlensButton {...props} buttonStyle={buttonStyleToText(buttonStyle)} />
);
