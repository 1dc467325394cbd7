/** The vector icons: `import * as Icons from '@/ui/icons'`. */
import type { ReactNode } from 'react';
import { Circle, G, Path, Svg } from '@/platform/svg';
import type { SvgProps } from '@/platform/svg';
import { color as colors } from './theme';
import { crossArea, drawings, ring } from './drawings';
import type { DrawingName } from './drawings';

type LineProps = {
  of: DrawingName;
  color?: string;
  /** The side of the square in which the drawing's grid is laid, and its upper left corner. */
  size?: number;
  x?: number;
  y?: number;
  width?: number;
  fill?: string;
};

function Line({ of, color, size = 24, x = 0, y = 0, width = 1.5, fill }: LineProps) {
  const scale = size / 24;
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <Path
        d={drawings[of]}
        stroke={color}
        strokeWidth={width / scale}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={fill ?? 'none'}
      />
    </G>
  );
}

type SurfaceProps = SvgProps & { size: readonly [width: number, height: number] };

/** One drawing unit is one point, unless the caller gives another width and height. */
const Surface = ({ size: [width, height], ...props }: SurfaceProps) => (
  <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props} />
);

const fixed = (size: SurfaceProps['size'], shapes: ReactNode) =>
  function Icon(props: SvgProps) {
    return (
      <Surface size={size} {...props}>
        {shapes}
      </Surface>
    );
  };

/** Takes no properties: its size and colours are its own. */
const unchangeable = (size: SurfaceProps['size'], shapes: ReactNode) =>
  function Icon() {
    return <Surface size={size}>{shapes}</Surface>;
  };

const inColor = (of: DrawingName) =>
  function Icon({ color, ...props }: SvgProps & { color: string }) {
    return (
      <Surface size={[24, 24]} {...props}>
        <Line of={of} color={color} />
      </Surface>
    );
  };

const { black, grey100, grey80, navy100 } = colors;

export const AccountIcon = inColor('personInCircle');
export const CalendarIcon = inColor('calendar');
export const ChevronRightIcon = inColor('chevronRight');

export const AlertIcon = unchangeable([24, 24], <Line of="exclamation" color={grey100} />);
export const CloseIcon = unchangeable(
  [20, 20],
  <Path d={`${ring(10, 10, 9)}${crossArea(10, 4.5, 0.75)}`} fill={grey80} fillRule="evenodd" />,
);
export const SearchIcon = unchangeable(
  [18, 18],
  <Line of="search" color={grey100} size={22} x={-2.25} y={-2.25} />,
);

/** White on a dark rim, since it lies over pictures. */
export const CloseCircleIcon = fixed(
  [21, 20],
  <>
    <Circle cx={10.5} cy={10} r={9.5} fill={colors.white} stroke={grey80} strokeWidth={0.5} />
    <Line of="smallCross" color={black} size={20} x={0.5} />
  </>,
);

export const AlertCircleIcon = fixed(
  [48, 48],
  <Line of="exclamation" color={navy100} size={48} width={2} />,
);
export const AuctionIcon = fixed(
  [21, 20],
  <Line of="gavel" color={black} size={22} x={-0.5} y={-1} />,
);
export const AuctionsIcon = fixed(
  [40, 40],
  <Line of="gavel" color={grey100} size={44} x={-2} y={-2} />,
);
export const BenefitsIcon = fixed([24, 24], <Line of="barrier" color={black} width={1.25} />);
export const CardHolderIcon = fixed([20, 20], <Line of="cardHolder" color={navy100} size={20} />);
export const EmailIcon = fixed([24, 24], <Line of="envelope" color={navy100} />);
export const EnvelopeIcon = fixed(
  [96, 96],
  <>
    <Circle cx={48} cy={48} r={48} fill={colors.grey10} />
    <Line of="envelope" color={navy100} size={48} x={24} y={24} width={2} />
  </>,
);
export const FeedIcon = fixed([24, 24], <Line of="newspaper" color={black} />);
export const FollowingIcon = fixed([40, 40], <Line of="star" color={grey100} size={42} x={-1} />);
export const GlobeIcon = fixed([24, 24], <Line of="globe" color={navy100} />);
export const HeartOutlinedIcon = fixed([24, 24], <Line of="heart" color={black} />);
export const HeartSolidIcon = fixed([24, 24], <Line of="heart" color={black} fill={black} />);
export const InfoCircleIcon = fixed([24, 24], <Line of="info" color={black} />);
export const LightBulbIcon = fixed([24, 24], <Line of="bulb" color={black} />);
export const ObjectIcon = fixed(
  [20, 16],
  <Line of="sofa" color={black} x={-2} y={-4.5} width={1.25} />,
);
export const ObjectsIcon = fixed(
  [36, 40],
  <Line of="cube" color={grey100} size={48} x={-6} y={-4} />,
);
export const PackageIcon = fixed([24, 24], <Line of="cube" color={navy100} />);
export const ProfileIcon = fixed(
  [80, 80],
  <>
    <Circle cx={40} cy={40} r={39.5} fill={colors.grey20} stroke={colors.grey20} />
    <Line of="person" color={black} size={40} x={20} y={19} />
  </>,
);
export const ShieldCheckIcon = fixed([24, 24], <Line of="shieldCheck" color={navy100} />);
export const StarIcon = fixed([24, 24], <Line of="star" color={navy100} />);
export const TelephoneIcon = fixed([24, 24], <Line of="deskPhone" color={navy100} />);
export const TruckIcon = fixed([24, 24], <Line of="truck" color={navy100} />);

export const ShareIcon = ({ fill, ...props }: SvgProps) => (
  <Surface size={[24, 24]} {...props}>
    <Line of="shareUp" color={fill as string} width={1.75} />
  </Surface>
);

/** The three faces differ only in the mouth. */
const face = (mouth: string) =>
  fixed(
    [96, 96],
    <>
      <Circle cx={48} cy={48} r={47} stroke="#EAEAEA" strokeWidth={2} />
      {[
        { stroke: colors.white, strokeWidth: 5 },
        { stroke: navy100, strokeWidth: 3 },
      ].map((pen) => (
        <Path
          key={pen.strokeWidth}
          d={`${ring(48, 48, 22)}M40.5 42v2M55.5 42v2${mouth}`}
          strokeLinecap="round"
          {...pen}
        />
      ))}
    </>,
  );

export const SmileDissatisfied = face('M39 58c4-5.5 14-5.5 18 0');
export const SmileIndifferent = face('M40 56h16');
export const SmileSatisfactory = face('M39 53c4 6 14 6 18 0');
