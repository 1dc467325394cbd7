import { Circle, Path, Svg } from '@/platform/svg';
import { turning } from '../layers/motion';
import { MovingView } from '../layers/MovingView';
import { color as colors } from '../theme';

const turn = turning(1000);

const onRing = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${12 + 9 * Math.sin(angle)} ${12 - 9 * Math.cos(angle)}`;
};
const segment = `M${onRing(216)}A9 9 0 0 1 ${onRing(273.6)}`;

export function SpinnerIcon({ color = colors.black }: { color?: string }) {
  return (
    <MovingView style={[{ width: 24, height: 24 }, turn]}>
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
        <Circle cx={12} cy={12} r={9} stroke={color} strokeWidth={2} opacity={0.2} />
        <Path d={segment} stroke={color} strokeWidth={2} />
      </Svg>
    </MovingView>
  );
}
