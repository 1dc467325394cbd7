import type { StyleProp, ViewStyle } from 'react-native';
import { Circle, Path, Svg } from '@/platform/svg';
import { turning } from '@/ui/layers/motion';
import { MovingView } from '@/ui/layers/MovingView';
import { color } from '@/ui/theme';
import type { DownloadProgress } from './downloadUpdate';

const size = 50;
const strokeWidth = 3;
const centre = size / 2;
const radius = Math.trunc((size - strokeWidth) / 2);
const length = 2 * Math.PI * radius;

/** Once round, clockwise from the top. */
const round = `M${centre} ${centre - radius}a${radius} ${radius} 0 1 1 0 ${2 * radius}a${radius} ${radius} 0 1 1 0 ${-2 * radius}`;

const turn = turning(1000);

type CircularProgressViewProps = {
  /** From 0 to 1; without it a part of the ring turns. */
  progress?: number;
  componentStyle?: StyleProp<ViewStyle>;
};

/** A ring that closes as something comes in. */
export const CircularProgressView = ({ progress, componentStyle }: CircularProgressViewProps) => (
  <MovingView
    style={[{ width: size, height: size }, componentStyle, progress === undefined && turn]}
    role="progressbar"
    aria-valuenow={progress === undefined ? undefined : Math.round(progress * 100)}
  >
    <Svg width={size} height={size}>
      <Circle
        cx={centre}
        cy={centre}
        r={radius}
        fill={color.white}
        stroke={color.grey60}
        strokeWidth={strokeWidth}
      />
      <Path
        d={round}
        fill="none"
        stroke={color.navy100}
        strokeWidth={strokeWidth}
        strokeDasharray={[(progress ?? 0.25) * length, length]}
      />
    </Svg>
  </MovingView>
);

export const ratioOf = (progress: DownloadProgress | undefined): number =>
  progress ? Math.min(1, progress.receivedBytes / Math.max(1, progress.totalBytes)) : 0;
