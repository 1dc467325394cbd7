import { View } from 'react-native';
import { colorToText, type ColorName } from '@/ui/theme';

type EllipseProps = {
  height?: number;
  width?: number;
  borderRadius?: number;
  color?: ColorName;
  horizontalMargin?: number;
};

/** The dot between two texts of a line. */
export const Ellipse = ({
  height = 3,
  width = 3,
  borderRadius = 1.5,
  color = 'Black80',
  horizontalMargin = 8,
}: EllipseProps) => (
  <View
    style={{
      height,
      width,
      borderRadius,
      backgroundColor: colorToText(color),
      marginHorizontal: horizontalMargin,
    }}
  />
);
