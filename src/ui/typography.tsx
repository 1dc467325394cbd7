import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Role, StyleProp, TextStyle } from 'react-native';
import { color, face, fontFamily, largestScale } from './theme';

const regular = { fontFamily: fontFamily.bentonSansRegular };
const medium = { fontFamily: fontFamily.bentonSansMedium };
const bold = face(fontFamily.bentonSansBold);
const statusLabel = { ...medium, fontSize: 14, lineHeight: 17, letterSpacing: -0.0025 };

export const typographyStyles = StyleSheet.create({
  bodyRegular12: { ...regular, fontSize: 12, lineHeight: 14.06 },
  bodyBold12: { ...bold, fontSize: 12, lineHeight: 14.06 },
  bodyMedium12: { ...medium, fontSize: 12, lineHeight: 14.06 },
  bodyRegular14: { ...regular, fontSize: 14, lineHeight: 16.41 },
  bodyRegular15: { ...regular, fontSize: 15, lineHeight: 19.5 },
  bodyRegular16: { ...regular, fontSize: 16, lineHeight: 21.12 },
  headlineBold28: { ...bold, fontSize: 28, lineHeight: 34, letterSpacing: -0.25 },
  headlineMedium14: { ...medium, fontSize: 14, lineHeight: 19.2, fontWeight: '500' },
  headlineMedium16: { ...medium, fontSize: 16, lineHeight: 19.2, fontWeight: '500' },
  headlineMedium18: { ...medium, fontSize: 18, lineHeight: 21.6, fontWeight: '500' },
  headlineBold20: { ...bold, fontSize: 20, lineHeight: 28, letterSpacing: -0.25 },
  headlineBold24: { ...bold, fontSize: 24, lineHeight: 28, letterSpacing: -0.25 },
  labelMedium12: { ...medium, fontSize: 12, lineHeight: 14.06, letterSpacing: -0.0025 },
  statusLabelMedium14: statusLabel,
  navigationBold15: { ...bold, fontSize: 15, lineHeight: 17.58, letterSpacing: -0.25 },
  navigationMedium15: { ...medium, fontSize: 15, lineHeight: 17.58, letterSpacing: -0.25 },
  statusLabel,
  titleLarge: {
    ...face(fontFamily.mercuryDisplaySemibold),
    fontSize: 34,
    lineHeight: 39.84,
    letterSpacing: 0.25,
    color: color.black,
  },
  headline24: {
    ...bold,
    fontSize: 24,
    lineHeight: 28.13,
    letterSpacing: -0.25,
    color: color.black,
  },
});

type TypographyProps = {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** On phones, a text that is too long for its lines shrinks. */
  adjustsFontSizeToFit?: boolean;
  role?: Role;
};

type ScalableTypographyProps = TypographyProps & {
  /** Whether the text grows with the system's text size; it does unless switched off. */
  allowFontScaling?: boolean;
};

const scalable = (style: TextStyle) =>
  function TypographyText({
    children,
    style: own,
    numberOfLines,
    adjustsFontSizeToFit,
    role,
    allowFontScaling,
  }: ScalableTypographyProps) {
    return (
      <Text
        maxFontSizeMultiplier={largestScale}
        style={[style, own]}
        numberOfLines={numberOfLines}
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        role={role}
        allowFontScaling={allowFontScaling}
      >
        {children}
      </Text>
    );
  };

const alwaysScaling: (style: TextStyle) => ComponentType<TypographyProps> = scalable;

export const BodyRegular12 = scalable(typographyStyles.bodyRegular12);
export const BodyBold12 = alwaysScaling(typographyStyles.bodyBold12);
export const BodyMedium12 = alwaysScaling(typographyStyles.bodyMedium12);
export const BodyRegular14 = scalable(typographyStyles.bodyRegular14);
export const BodyRegular15 = scalable(typographyStyles.bodyRegular15);
export const BodyRegular16 = alwaysScaling(typographyStyles.bodyRegular16);
export const HeadlineBold28 = scalable(typographyStyles.headlineBold28);
export const HeadlineMedium14 = scalable(typographyStyles.headlineMedium14);
export const HeadlineMedium16 = scalable(typographyStyles.headlineMedium16);
export const HeadlineMedium18 = scalable(typographyStyles.headlineMedium18);
export const HeadlineBold20 = scalable(typographyStyles.headlineBold20);
export const HeadlineBold24 = alwaysScaling(typographyStyles.headlineBold24);
export const LabelMedium12 = scalable(typographyStyles.labelMedium12);
export const StatusLabelMedium14 = scalable(typographyStyles.statusLabelMedium14);
export const NavigationBold15 = alwaysScaling(typographyStyles.navigationBold15);
export const NavigationMedium15 = scalable(typographyStyles.navigationMedium15);
export const StatusLabel = scalable(typographyStyles.statusLabel);
export const TitleLarge = scalable(typographyStyles.titleLarge);
export const Headline24 = scalable(typographyStyles.headline24);
