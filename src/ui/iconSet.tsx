/** Small icons of one size for bars and fields, named after that size. */
import { Path, Svg } from '@/platform/svg';
import { crossArea, drawings, ring } from './drawings';
import type { DrawingName } from './drawings';
import { color as colors } from './theme';

type IconProps = { color?: string };

const outlined = (name: DrawingName, isMarked = false) =>
  function Icon({ color = colors.grey100 }: IconProps) {
    return (
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
        <Path
          d={drawings[name]}
          stroke={color}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        {isMarked && <Path d={ring(20, 4, 3)} fill={colors.blue60} />}
      </Svg>
    );
  };

export const CardViewFour24 = outlined('fourTiles');
export const ListViewWide24 = outlined('list');
export const Filter24 = outlined('sliders');
export const Filter24Selected = outlined('sliders', true);
export const CloseSmall24 = outlined('smallCross');

export const CloseCircleFilled24 = ({ color = colors.grey80 }: IconProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Path d={`${ring(12, 12, 8.5)}${crossArea(12, 4.25, 0.75)}`} fill={color} fillRule="evenodd" />
  </Svg>
);
