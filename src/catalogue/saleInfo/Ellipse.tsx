import { View } from 'react-native';
import { color } from '@/ui/theme';

/** The dot between two texts of a line. */
export const Ellipse = ({ horizontalMargin = 8 }: { horizontalMargin?: number }) => (
  <View
    style={{
      width: 3,
      height: 3,
      borderRadius: 1.5,
      backgroundColor: color.black80,
      marginHorizontal: horizontalMargin,
    }}
  />
);
