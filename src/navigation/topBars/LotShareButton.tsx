import type { StyleProp, ViewStyle } from 'react-native';
import { Circle, Path, Svg } from '@/platform/svg';
import { ColorPalette } from '@/core/colors';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { ShareIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';

const ink = ColorPalette.black80;

/** Android's sign for sharing: one point that leads to two. */
const ShareIconAndroid = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Path d="M17 6 6.5 12 17 18" fill="none" stroke={ink} strokeWidth={1.75} />
    {[
      [17, 6],
      [17, 18],
      [6.5, 12],
    ].map(([x, y]) => (
      <Circle key={`${x}-${y}`} cx={x} cy={y} r={3} fill={ink} />
    ))}
  </Svg>
);

type LotShareButtonProps = { onPress: () => void; style?: StyleProp<ViewStyle> };

export const LotShareButton = ({ onPress, style }: LotShareButtonProps) => (
  <Touchable
    hitSlop={12}
    style={style}
    accessibilityLabel={StringConstants.share()}
    onPress={onPress}
  >
    {isAndroid ? <ShareIconAndroid /> : <ShareIcon fill={ink} />}
  </Touchable>
);
