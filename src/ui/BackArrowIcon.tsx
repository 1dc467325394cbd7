import { Path, Svg } from '@/platform/svg';
import { color } from './theme';

export const BackArrowIcon = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Path
      d="M15.75 4.25L8 12l7.75 7.75"
      stroke={color.black}
      strokeWidth={1.5}
      strokeLinecap="round"
    />
  </Svg>
);
